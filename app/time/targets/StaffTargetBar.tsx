import { useAppSelector } from 'app/foundation/state';
import { FailedBanner, missingRows, ProgressBar } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { TargetProgress } from './TargetProgress';
import { useStaffTargets } from './useStaffTargets';

/** Below one's own schedule: how far one is towards one's hours, and the way to other periods. */
export function StaffTargetBar() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { query, followed } = useStaffTargets();
  const { currentData: targets, isError, isFetching, refetch } = query;

  if (targets?.items.length === 0) return missingRows(targets.missing, 'staff target');
  if (followed) {
    // Another company's targets may have the same keys.
    const key = `${companyKey} ${followed.scheduleStaffTargetKey}`;
    return <TargetProgress key={key} target={followed} />;
  }
  return isError && !isFetching ? (
    <FailedBanner message="Your staff targets could not be loaded." onRetry={refetch} />
  ) : (
    <ProgressBar style={styles.loading} />
  );
}

const styles = StyleSheet.create({ loading: { height: 52 } });
