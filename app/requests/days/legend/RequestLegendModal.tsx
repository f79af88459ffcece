import { useAppSelector } from 'app/foundation/state';
import { BasicButton, Colors, DozaraModal } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { useRequestGetRequestConfigQuery } from '../../api';
import { RequestLegendLegendContent } from './RequestLegendLegendContent';
import { RequestLegendSelectedDays } from './RequestLegendSelectedDays';

type RequestLegendModalProps = { isVisible: boolean; onClose: () => void };

export function RequestLegendModal({ isVisible, onClose }: RequestLegendModalProps) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { data: config } = useRequestGetRequestConfigQuery({ companyKey });
  return (
    <DozaraModal
      accessibilityLabel="What the colors mean"
      isOpen={isVisible}
      onClose={onClose}
      size="sm"
    >
      <DozaraModal.Content>
        <DozaraModal.Body style={styles.body}>
          <RequestLegendLegendContent isWaitlistEnabled={config?.IsWaitlistingEnabled ?? false} />
          <RequestLegendSelectedDays />
          <BasicButton
            backgroundColor={Colors.Blue}
            onPress={onClose}
            textColor={Colors.White}
            title="OK"
          />
        </DozaraModal.Body>
      </DozaraModal.Content>
    </DozaraModal>
  );
}

const styles = StyleSheet.create({ body: { gap: 20 } });
