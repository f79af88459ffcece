import { Answered, useKeptFresh } from 'app/answers';
import { countAll, type WithGaps } from 'app/foundation/records';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraText,
  missingRows,
  NavigationOptions,
  NothingHere,
  PageScroll,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { BackButton, type ScreenContext } from 'app/session/navigation';
import { uniqBy } from 'es-toolkit/array';
import { StyleSheet, View } from 'react-native';
import { useNotificationUserPreferencesQuery } from './api';
import type { NotificationUserPreference } from './coupling';
import { PreferenceBlock } from './PreferenceBlock';
import { usePreferenceSwitches } from './usePreferenceSwitches';

/** What may reach a person, and by which ways. */
export function NotificationPreferenceCenter() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useNotificationUserPreferencesQuery({ companyKey });
  useKeptFresh(query);
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(preferences) =>
          countAll(preferences) > 0 ? (
            <Preferences companyKey={companyKey} key={companyKey} preferences={preferences} />
          ) : (
            <NothingHere text="You do not have access to any features that create notifications." />
          )
        }
      </Answered>
    </View>
  );
}

NotificationPreferenceCenter.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Messages', 'comments-o')(context),
  title: 'Settings',
  headerLeft: () => <BackButton />,
});

type PreferencesProps = {
  companyKey: string;
  preferences: WithGaps<NotificationUserPreference>;
};

function Preferences({ companyKey, preferences }: PreferencesProps) {
  const { saving, flip } = usePreferenceSwitches(companyKey);
  return (
    <PageScroll>
      {missingRows(preferences.missing, 'setting')}
      {byCategory(preferences.items).map(({ category, title, data }) => (
        <View key={category}>
          <DozaraText accessibilityRole="header" style={styles.category}>
            {title}
          </DozaraText>
          {data.map((preference) => {
            const { NotificationCenterItemType: kind } = preference;
            return (
              <PreferenceBlock
                isSaving={saving.has(kind)}
                key={kind}
                onFlip={flip}
                preference={saving.get(kind) ?? preference}
              />
            );
          })}
        </View>
      ))}
    </PageScroll>
  );
}

const categoryOf = (preference: NotificationUserPreference) =>
  preference.NotificationCenterItemCategoryType;

/** In the order in which the service names them first. */
const byCategory = (preferences: readonly NotificationUserPreference[]) =>
  uniqBy(preferences, categoryOf).map((first) => ({
    category: categoryOf(first),
    title: first.CategoryDisplayName,
    data: preferences.filter((one) => categoryOf(one) === categoryOf(first)),
  }));

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  category: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: appTheme.colors.coolGray[100],
    color: appTheme.colors.darkText,
    fontSize: 14,
  },
});
