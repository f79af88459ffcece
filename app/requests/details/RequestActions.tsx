import { ActButtons, type RecordAct } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText } from 'app/kit';
import { nameEntryOf } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { askForReview } from '../askForReview';
import type { RequestDetailsData } from '../state';
import type { OfferedAction } from './offeredActions';

type RequestActionsProps = {
  request: RequestDetailsData;
  offered: readonly OfferedAction[];
  /** The screen's part of the test identifiers. */
  screen: 'RequestSummary' | 'RequestDetails';
  isInactiveShiftTold: boolean;
};

/** What this person may do with the request, at the end of its screen. */
export function RequestActions({
  request,
  offered,
  screen,
  isInactiveShiftTold,
}: RequestActionsProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const acts = offered.map(({ action, isEnabled }): RecordAct => {
    const { title, question, testName, isDecision, send, ...act } = action;
    return {
      ...act,
      title,
      isDisabled: !isEnabled,
      question: question ? [title, question] : undefined,
      send: send(request.RequestKey, request.RequestStatus),
      afterwards: isDecision ? askForReview : undefined,
      testProperty: testName && `${screen}:${testName}`,
    };
  });
  return (
    <ActButtons acts={acts} of={nameEntryOf(request, company)}>
      {isInactiveShiftTold && (
        <DozaraText style={styles.inactive}>
          This request cannot be approved because the task shift is inactive.
        </DozaraText>
      )}
    </ActButtons>
  );
}

const styles = StyleSheet.create({
  inactive: { color: appTheme.colors.letters.danger, lineHeight: 20, textAlign: 'center' },
});
