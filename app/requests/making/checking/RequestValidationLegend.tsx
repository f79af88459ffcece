import { useAppSelector } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, Colors, DozaraText, PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, useCloseScreen } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { useRequestGetRequestConfigQuery } from '../../api';
import { RequestLegendLegendContent } from '../../days/legend/RequestLegendLegendContent';

/** What the colours of the checked days mean. */
export function RequestValidationLegend() {
  const closeScreen = useCloseScreen();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { data: config } = useRequestGetRequestConfigQuery({ companyKey });
  return (
    <View style={styles.page}>
      <PageScroll contentContainerStyle={styles.content}>
        <DozaraText accessibilityRole="header" style={styles.heading}>
          Requests Validation
        </DozaraText>
        <DozaraText style={styles.text}>
          Color coded chips will show you the status of your request:
        </DozaraText>
        <RequestLegendLegendContent isWaitlistEnabled={config?.IsWaitlistingEnabled ?? false} />
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Success}
          onPress={closeScreen}
          title="View Requests >"
        />
      </ButtonBar>
    </View>
  );
}

RequestValidationLegend.navigationOptions = detailsOptions('Requests');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  content: { gap: 20, padding: 24 },
  heading: { color: Colors.MediumBlue, fontSize: 24, fontStyle: 'italic', textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 22 },
});
