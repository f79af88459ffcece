import { Log } from 'app/foundation/log';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DismissibleAlert, DozaraText, useSafeInsets } from 'app/kit';
import {
  type Company,
  getIsBlockedByDevicePolicy,
  getSelectedCompanyKey,
} from 'app/session/companies';
import { memo } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { askToSignOut } from '../askToSignOut';
import { PickerButton } from '../picker/PickerButton';
import type { CompanySection } from './toSections';

const END_OF_LIST = 24;

interface CompanySectionsProps {
  sections: CompanySection[];
  isSearch: boolean;
  /** The company that was chosen and isn't open yet. */
  openingKey?: string;
  onChoose: (company: Company) => void;
}

export function CompanySections({
  sections,
  isSearch,
  openingKey,
  onChoose,
}: CompanySectionsProps) {
  const dispatch = useThunkDispatch();
  const selectedKey = useAppSelector(getSelectedCompanyKey);
  const isBlocked = useAppSelector(getIsBlockedByDevicePolicy);
  const { bottom } = useSafeInsets();
  if (isSearch && !sections.length) return <NoSearchMatch />;

  function explainBlock() {
    Log.warn('User was blocked by MDM');
    DismissibleAlert.alertCompat(
      'Mobile Device Management (MDM) Policy Verification',
      'You do not have the correct MDM policy installed on your device.',
      [{ text: 'Continue' }, { text: 'Logout', onPress: () => dispatch(askToSignOut()) }],
    );
  }

  return (
    <SectionList
      contentContainerStyle={[styles.content, { paddingBottom: END_OF_LIST + bottom }]}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyExtractor}
      renderItem={({ item }) => (
        <CompanyButton
          company={item}
          isBlocked={isBlocked(item)}
          isOpening={item.CompanyKey === openingKey}
          isSelected={item.CompanyKey === selectedKey}
          onPress={isBlocked(item) ? explainBlock : onChoose}
        />
      )}
      renderSectionHeader={renderSectionHeader}
      sections={sections}
      stickySectionHeadersEnabled={false}
      testID="CompanyPicker:List"
    />
  );
}

const keyExtractor = ({ CompanyKey }: Company) => CompanyKey;

const renderSectionHeader = ({ section }: { section: CompanySection }) => (
  <>
    <CompanySectionTitle title={section.title} />
    {section.data.length === 0 && (
      <DozaraText style={styles.emptyMessage}>{section.emptyMessage}</DozaraText>
    )}
  </>
);

interface CompanyButtonProps {
  company: Company;
  isSelected: boolean;
  isOpening: boolean;
  isBlocked: boolean;
  onPress: (company: Company) => void;
}

const CompanyButton = memo(function CompanyButton({
  company,
  isSelected,
  isOpening,
  isBlocked,
  onPress,
}: CompanyButtonProps) {
  return (
    <PickerButton
      icon={isBlocked ? 'info-circle' : undefined}
      isOpening={isOpening}
      isSelected={isSelected}
      name={company.Name ?? ''}
      onPress={() => onPress(company)}
      testId="CompanyPicker:Companies:"
    />
  );
});

function CompanySectionTitle({ title }: { title: string }) {
  return (
    <View style={styles.sectionTitle}>
      <DozaraText role="heading" style={styles.sectionText}>
        {title}
      </DozaraText>
      <View style={styles.rule} />
    </View>
  );
}

function NoSearchMatch() {
  return (
    <View style={styles.noMatch}>
      <DozaraText style={styles.noMatchText}>No companies matched your search.</DozaraText>
      <DozaraText style={styles.noMatchText}>Please try again.</DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  sectionTitle: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  sectionText: { color: Colors.White, fontSize: 16, fontWeight: '600' },
  rule: { flex: 1, height: 1, backgroundColor: Colors.FadedWhite },
  emptyMessage: { marginVertical: 12, color: Colors.White, fontSize: 15 },
  noMatch: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 24 },
  noMatchText: { color: Colors.White, fontSize: 16, textAlign: 'center' },
});
