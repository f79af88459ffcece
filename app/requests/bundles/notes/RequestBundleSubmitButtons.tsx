import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme } from 'app/kit';
import { StyleSheet } from 'react-native';
import { getDraft } from '../../state';
import { getActLook } from '../acts/actLooks';
import type { BundleActNavParams } from '../bundleParams';

type RequestBundleSubmitButtonsProps = {
  params: BundleActNavParams;
  /** All that the act needs is there. */
  isReady: boolean;
  onCancel: () => void;
  onSubmit: () => void;
};

const { AdvanceRequestInWorkflow, Resubmitted } = RequestBundleEvent;

/** The last word about an act that was begun on the screen of the bundle. */
export function RequestBundleSubmitButtons({
  params: { requestBundleKey, requestBundleEvent: event },
  isReady,
  onCancel,
  onSubmit,
}: RequestBundleSubmitButtonsProps) {
  const isHeld = useAppSelector((state) => getDraft(state, requestBundleKey)).isSending;
  const isHandedOn = event === AdvanceRequestInWorkflow || event === Resubmitted;
  const { look, confirmTitle } = getActLook(event);
  return (
    <ButtonBar>
      <BarButton
        colorScheme={isHandedOn ? ColorScheme.Danger : ColorScheme.Primary}
        onPress={onCancel}
        title="Cancel"
        variant="formControl"
      />
      <BarButton
        {...look}
        disabled={!isReady}
        isLoading={isHeld}
        overrideStyle={styles.confirm}
        onPress={onSubmit}
        title={confirmTitle}
      />
    </ButtonBar>
  );
}

/** The longest of the titles fits in one line. */
const styles = StyleSheet.create({ confirm: { paddingHorizontal: 6 } });
