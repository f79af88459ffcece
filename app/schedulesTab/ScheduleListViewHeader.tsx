import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  IconColorType,
  IconStyle,
  IconType,
  PageScroll,
  readableWidth,
  TouchButton,
} from 'app/kit';
import { ItemHtmlElement } from 'app/schedule';
import { getOpenSelfSchedulingPeriods, getUpcomingSelfSchedulingPeriods } from 'app/schedule/state';
import { companyApi, getSelectedCompanyOrThrow } from 'app/session/companies';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { navigate, useNavEvents } from 'app/session/navigation';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronIcon } from './LinkItemIcon';
import { ListRow } from './ListRow';

/** What stands above the company's schedules, where there is any of it. */
export function ScheduleListViewHeader() {
  return (
    <>
      <CompanyNotice />
      <SelfSchedulingRow />
    </>
  );
}

const { companyGetMobileSupportMessagingSettingsForCompany: settingsOfCompany } =
  companyApi.endpoints;

/** What the company has to say about its schedules. Its settings are loaded on entering it. */
function CompanyNotice() {
  const isOn = useIsOn(FeatureKey.MobileCustomizableSupportContactInformation);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const settings = useAppSelector((state) => settingsOfCompany.select({ companyKey })(state).data);
  const [isOpen, setIsOpen] = useState(false);
  useNavEvents({ onNavigationDidLeaveFocus: () => setIsOpen(false) });

  if (!isOn || !settings?.isMobileScheduleTabHeaderEnabled) return null;
  return (
    <View style={styles.notice}>
      <TouchButton aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.strip}>
        <DozaraIcon
          fa5Style={IconStyle.Regular}
          iconColor={IconColorType.PRIMARY}
          iconName="info-circle"
          iconSize="xs"
          iconType={IconType.FontAwesome5Pro}
        />
        <DozaraText style={styles.label}>
          {settings.scheduleTabHeaderLabel || 'Additional Schedule Information'}
        </DozaraText>
        <DozaraIcon
          iconColor={IconColorType.PRIMARY}
          iconName={isOpen ? FontAwesomeIconNames.DropdownArrow : FontAwesomeIconNames.CaretLeft}
          iconSize="xs"
          iconType={IconType.FontAwesome5}
        />
      </TouchButton>
      {isOpen && (
        <PageScroll contentContainerStyle={styles.content}>
          <ItemHtmlElement html={settings.scheduleTabHeaderContent ?? ''} />
        </PageScroll>
      )}
    </View>
  );
}

/** Stands out while people can choose shifts for themselves. */
function SelfSchedulingRow() {
  const dispatch = useThunkDispatch();
  const isOn = useAppSelector(isSelfSchedulingEnabled);
  const isOpen = useAppSelector(getOpenSelfSchedulingPeriods).length > 0;
  const isUpcoming = useAppSelector(getUpcomingSelfSchedulingPeriods).length > 0;
  if (!isOn || !(isOpen || isUpcoming)) return null;
  return (
    <View
      style={isOpen && styles.open}
      testID={`Schedules:SelfScheduling:${isOpen ? 'Open' : 'NotOpen'}`}
    >
      <ListRow
        onPress={() => dispatch(navigate('OpenSelfSchedulingPeriods'))}
        title="Self Scheduling"
      >
        <ChevronIcon />
      </ListRow>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { maxHeight: 200, backgroundColor: appTheme.colors.primary[100] },
  strip: {
    ...readableWidth,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
  label: { flex: 1, fontSize: 14, fontStyle: 'italic' },
  content: { padding: 16, backgroundColor: Colors.White },
  open: { backgroundColor: '#FFC107' },
});
