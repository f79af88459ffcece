import { RequestType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText, lineBelow } from 'app/kit';
import { nameEntryOf } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { getRequestTypeText } from '../lists/rows/describeRequest';
import { useBundle } from './useBundle';

/** Above what is done with a bundle where its requests aren't in view: whoever was called away still sees whose it is. */
export function AboutBundle({ requestBundleKey }: { requestBundleKey: string }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const requests = useBundle(requestBundleKey).currentData?.requests ?? [];
  const [first] = requests;
  if (!first) return null;
  const { RequestType: type } = first;
  const name = nameEntryOf({ ...first, days: requests.map((one) => one.Date) }, company);
  return (
    <DozaraText style={styles.about}>
      <DozaraText style={[styles.type, type === RequestType.Delete && styles.removal]}>
        {getRequestTypeText(type, false)}
      </DozaraText>
      {` ${name}`}
    </DozaraText>
  );
}

const { coolGray, letters } = appTheme.colors;

const styles = StyleSheet.create({
  about: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    color: coolGray[600],
    lineHeight: 20,
    ...lineBelow,
  },
  type: { fontWeight: 'bold' },
  removal: { color: letters.danger },
});
