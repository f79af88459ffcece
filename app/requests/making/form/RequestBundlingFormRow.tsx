import { DozaraSwitch } from 'app/kit';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';

type RequestBundlingFormRowProps = { isBundled: boolean; onChange: (isBundled: boolean) => void };

export function RequestBundlingFormRow({ isBundled, onChange }: RequestBundlingFormRowProps) {
  return (
    <MakeGuidedRequestRow
      label="Bundle"
      subLabel="Bundling will create one request for all tasks. Not bundling will create many requests per task per day"
    >
      <DozaraSwitch isChecked={isBundled} label="Bundle" onToggle={() => onChange(!isBundled)} />
    </MakeGuidedRequestRow>
  );
}
