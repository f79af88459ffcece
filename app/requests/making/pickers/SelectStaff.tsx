import { type Choice, ChoicePage } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { fullNameOf } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions } from 'app/session/navigation';
import { useRequestGetRequestableStaffQuery } from '../../api';
import { getMakeRequestState, type StaffMember, selectRequestStaff } from '../../state';

/** For whom the request is. */
export function SelectStaff() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { requestStaff } = useAppSelector(getMakeRequestState);
  return (
    <ChoicePage
      describe={describeStaff}
      emptyText="No staff available to request"
      getCountText={(count) => `${count} staff`}
      onSelect={(staff) => dispatch(selectRequestStaff(staff))}
      query={useRequestGetRequestableStaffQuery({ companyKey }, ASKED_ON_OPENING)}
      selectedKey={requestStaff?.StaffMemberKey}
    />
  );
}

SelectStaff.navigationOptions = detailsOptions('Select Staff');

const describeStaff = (staff: StaffMember): Choice => ({
  key: staff.StaffMemberKey,
  abbreviation: staff.Abbreviation,
  name: fullNameOf(staff),
  style: staff.Style,
  testId: `Select:staff:${staff.Abbreviation}`,
});
