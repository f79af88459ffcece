import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  Colors,
  DozaraText,
  HeldWhileSending,
  PageScroll,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, useHeldBack } from 'app/session/navigation';
import { back } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useMealBreakOverridesGetMealBreakOverridesQuery } from '../api';
import { ClockTitle } from '../pages/ClockTitle';
import { clockPageOptions } from '../pages/clockPageOptions';
import { TimeClockPageRow } from '../pages/TimeClockPageRow';
import { getSelectedKeys } from '../state';
import { type ClockOutRoute, useClockOutPages } from './useClockOutPages';

/** Why somebody can't confirm that they had their meal break. */
export function ClockOutSelectOverride({ route }: ClockOutRoute) {
  const dispatch = useThunkDispatch();
  const { isSending, attest, finish } = useClockOutPages(route);
  // The page below would else let the person answer once more.
  useHeldBack(isSending, () => {});
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { selectedMealBreakOverrideKey: selectedKey } = useAppSelector((state) =>
    getSelectedKeys(state, 'clockOut'),
  );
  const { currentData: overrides } = useMealBreakOverridesGetMealBreakOverridesQuery({
    companyKey,
  });
  const selected = overrides?.items.find(({ key }) => key === selectedKey);

  return (
    <View style={styles.page}>
      <ClockTitle isOut title="Clock Out With Attestation" />
      <HeldWhileSending isSending={isSending}>
        <PageScroll>
          <TimeClockPageRow
            onPress={() =>
              dispatch(navigate('ClockOutSelectOverrideList', { params: { companyKey } }))
            }
            rowLabel="Meal Break Override"
            rowRightComponent={() => (
              <DozaraText numberOfLines={1} style={styles.selected}>
                {selected?.label ?? 'Select'}
              </DozaraText>
            )}
            showRightIcon
          />
        </PageScroll>
      </HeldWhileSending>
      <ButtonBar>
        <BarButton
          disabled={isSending}
          onPress={() => dispatch(back())}
          title="Cancel"
          variant="outline"
        />
        <BarButton
          isLoading={isSending}
          onPress={() => (selectedKey === undefined ? finish() : attest(selectedKey))}
          title="Submit Override"
        />
      </ButtonBar>
    </View>
  );
}

ClockOutSelectOverride.navigationOptions = clockPageOptions('Select Override');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  selected: { width: 200, color: appTheme.colors.muted[600], fontSize: 14 },
});
