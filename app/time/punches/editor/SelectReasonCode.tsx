import { type Choice, ChoicePage } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { PunchEditing } from '../../state';
import {
  selectTimePunchReasonCodes,
  type TimePunchReasonCodeItem,
  useManageTimePunchesTimeClockReasonCodesQuery,
} from './punchEditorChoices';

type Params = { editing: PunchEditing };

declare module 'app/session/place' {
  interface RouteParams {
    SelectReasonCode: Params;
  }
}

/** Why a punch is put right. */
export function SelectReasonCode({ route }: Pick<ScreenContext, 'route'>) {
  const { editing } = getNavParameters<Params>(route) as Params;
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useManageTimePunchesTimeClockReasonCodesQuery({ companyKey }, ASKED_ON_OPENING);
  return (
    <ChoicePage
      describe={describeCode}
      emptyText="No reason codes available"
      onSelect={(code) => dispatch(selectTimePunchReasonCodes(editing, code))}
      query={{ ...query, currentData: query.currentData?.reasonCodes }}
    />
  );
}

SelectReasonCode.navigationOptions = detailsOptions('Reason Code');

function describeCode({ id, code, timeClockReasonCodeKey }: TimePunchReasonCodeItem): Choice {
  const name = `${id} - ${code}`;
  return {
    key: String(timeClockReasonCodeKey),
    abbreviation: name,
    name,
    testId: `Select:reasonCodes:${code}`,
  };
}
