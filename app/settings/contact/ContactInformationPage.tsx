import { Answered, useKeptFresh } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { useContactInformationGetContactInformationQuery } from './api';
import { ContactForm } from './ContactForm';

/** How the person can be reached, as far as their company lets them see and change it. */
export function ContactInformationPage() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useContactInformationGetContactInformationQuery({ companyKey });
  useKeptFresh(query);
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(contact) => <ContactForm companyKey={companyKey} contact={contact} />}
      </Answered>
    </View>
  );
}

ContactInformationPage.navigationOptions = detailsOptions('Contact Information');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
