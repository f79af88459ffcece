import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, FontAwesomeIconNames, IconType } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { isRequestBundlingAndWorkflowsEnabled, type MakeRequestState } from '../../state';
import { cancelRequest, sendRequest } from './sendRequest';
import { validate } from './validate';

type SubmitBarProps = { draft: MakeRequestState; isSending: boolean };

/** Submit, or the way to the form that the company wants filled in with such a request. */
export function SubmitBar({ draft, isSending }: SubmitBarProps) {
  const dispatch = useThunkDispatch();
  const isBundlingEnabled = useAppSelector(isRequestBundlingAndWorkflowsEnabled);
  const missing = validate(draft, isBundlingEnabled);
  const { RequestFormKey, RequestFormName } = draft.requestTask ?? {};

  return (
    <ButtonBar missing={missing}>
      <BarButton
        colorScheme={ColorScheme.Danger}
        disabled={isSending}
        onPress={() => dispatch(cancelRequest())}
        title="Cancel"
        variant="formControl"
      />
      {RequestFormKey ? (
        <BarButton
          disabled={missing !== undefined}
          onPress={() =>
            dispatch(
              navigate('GuidedRequestCustomRequestForm', {
                params: { requestFormName: RequestFormName },
              }),
            )
          }
          rightIconName={FontAwesomeIconNames.ChevronRightArrow}
          title="Next"
          iconAs={IconType.FontAwesome5}
        />
      ) : (
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={missing !== undefined}
          isLoading={isSending}
          onPress={() => dispatch(sendRequest())}
          title="Submit"
        />
      )}
    </ButtonBar>
  );
}
