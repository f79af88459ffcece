import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { BarButton, ButtonBar } from 'app/kit';
import { describeMissing, getDraft, getRequestFormForContext } from '../../state';
import type { RequestBundleNavParams } from '../bundleParams';
import type { RequestBundleDetails } from '../bundleRecords';
import { getActLook } from './actLooks';
import { RequestApproverActionSheet } from './RequestApproverActionSheet';
import { useOfferedActs } from './useOfferedActs';
import { usePressAct } from './usePressAct';

const { Resubmitted } = RequestBundleEvent;

type RequestBundleActionButtonsProps = {
  bundle: RequestBundleDetails;
  params: RequestBundleNavParams;
  /** The form of a bundle that came back says all it has to. */
  isResubmitButtonEnabled: boolean;
};

/** What this person can do with the bundle, at the end of its screen. */
export function RequestBundleActionButtons({
  bundle,
  params,
  isResubmitButtonEnabled,
}: RequestBundleActionButtonsProps) {
  const { isSending: isHeld = false } = useAppSelector((state) =>
    getDraft(state, params.requestBundleKey),
  );
  const { pressed, press } = usePressAct(bundle, params);
  const { buttons, options, canResubmit } = useOfferedActs(bundle, params);
  const form = useAppSelector((state) => getRequestFormForContext(state, params.requestBundleKey));
  const isHeldByForm = canResubmit && !isResubmitButtonEnabled;
  if (!buttons.length) return null;
  return (
    <ButtonBar missing={isHeldByForm ? describeMissing(form) : undefined}>
      {buttons.map((offered) => {
        const { event, title, testProperty } = offered.act;
        const isReady = event !== Resubmitted || isResubmitButtonEnabled;
        return (
          <BarButton
            {...getActLook(event).look}
            disabled={!isReady || isHeld}
            isLoading={isHeld && pressed === event}
            key={title}
            onPress={() => press(offered)}
            testProperty={testProperty}
            title={title}
          />
        );
      })}
      {options.length > 0 && (
        <RequestApproverActionSheet isDisabled={isHeld} onPress={press} options={options} />
      )}
    </ButtonBar>
  );
}
