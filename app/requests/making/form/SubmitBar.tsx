import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, FontAwesomeIconNames, IconType, InformationBar } from 'app/kit';
import { back, isRouteName, navigate, RouteKey } from 'app/session/navigation';
import { useContext } from 'react';
import { isRequestBundlingAndWorkflowsEnabled, type MakeRequestState } from '../../state';
import { BarButton, ButtonBar } from '../ButtonBar';
import { cancelRequest, sendRequest } from './sendRequest';
import { validate } from './validate';

const FORM_PAGE = 'GuidedRequestCustomRequestForm';

type SubmitBarProps = { draft: MakeRequestState; isSending: boolean };

/** Submit, or the way to the form that the company wants filled in with such a request. */
export function SubmitBar({ draft, isSending }: SubmitBarProps) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const isBundlingEnabled = useAppSelector(isRequestBundlingAndWorkflowsEnabled);
  const isComplete = validate(draft, isBundlingEnabled) === undefined;
  const { RequestFormKey, RequestFormName } = draft.requestTask ?? {};
  const isFormThere = isRouteName(FORM_PAGE);

  return (
    <>
      {RequestFormKey && !isFormThere && (
        <InformationBar text="This request needs a form that isn’t available in the app yet." />
      )}
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={() => dispatch(cancelRequest(() => dispatch(back({ key: routeKey }))))}
          title="Cancel"
          variant="formControl"
        />
        {RequestFormKey ? (
          <BarButton
            disabled={!isComplete || !isFormThere}
            onPress={() =>
              dispatch(navigate(FORM_PAGE, { params: { requestFormName: RequestFormName } }))
            }
            rightIconName={FontAwesomeIconNames.ChevronRightArrow}
            title="Next"
            iconAs={IconType.FontAwesome5}
          />
        ) : (
          <BarButton
            colorScheme={ColorScheme.Success}
            disabled={!isComplete}
            isLoading={isSending}
            onPress={() => dispatch(sendRequest())}
            title="Submit"
          />
        )}
      </ButtonBar>
    </>
  );
}
