import { skipToken } from '@reduxjs/toolkit/query';
import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, NothingHere, PageScroll, usePressWindow } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled } from 'app/session/navItems';
import { push, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet } from 'react-native';
import { useSwapOptionsQuery } from '../api';
import { useMarketName } from '../market/marketName';
import type { SwapOptions, SwappedEntry } from '../state';
import { AvailableShiftsHeader } from './AvailableShiftsHeader';
import { assignmentArgs } from './assignmentArgs';
import { SelectableItem } from './SelectableItem';
import { marketChoices, type SwapChoice, swapChoices } from './swapChoices';
import { swapStepOptions } from './swapStepOptions';
import { useOnlyWay } from './useOnlyWay';

interface SwapTypeParams {
  scheduleEntry: SwappedEntry;
  /** How the names of the screens begin where the assignment was opened. */
  fromRoute?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    SwapSelectType: SwapTypeParams;
  }
}

/** How an assignment is to be swapped: given away, traded, or offered to everybody. */
export function SwapSelectType({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<SwapTypeParams>(route) as SwapTypeParams;
  const { scheduleEntry } = params;
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isSwapEnabled = useAppSelector(getIsSwapEnabled);
  const query = useSwapOptionsQuery(
    isSwapEnabled ? assignmentArgs(scheduleEntry, CompanyKey) : skipToken,
    { refetchOnMountOrArgChange: FRESH_SECONDS },
  );
  useOnlyWay(query.currentData, scheduleEntry);

  return (
    <PageScroll contentContainerStyle={styles.content} style={styles.page}>
      <AvailableShiftsHeader scheduleEntry={scheduleEntry} />
      {isSwapEnabled ? (
        <Answered query={query}>{(options) => <Choices {...params} options={options} />}</Answered>
      ) : (
        <Choices {...params} options={{}} />
      )}
    </PageScroll>
  );
}

SwapSelectType.navigationOptions = swapStepOptions('Swap Type');

/** The assignment's own screen has just asked for the same. */
const FRESH_SECONDS = 60;

type ChoicesProps = SwapTypeParams & { options: SwapOptions };

function Choices({ scheduleEntry, fromRoute = '', options }: ChoicesProps) {
  const dispatch = useThunkDispatch();
  const market = useMarketName();
  const choose = usePressWindow(({ screen, params }: SwapChoice) => {
    const forMarket = params && { ...params, fromRoute: `${fromRoute}Swap` };
    dispatch(push(screen, { params: { scheduleEntry, ...forMarket } }));
  });
  const offered = (choices: readonly SwapChoice[]) =>
    choices.filter(({ isOffered }) => isOffered(options, scheduleEntry));

  const swaps = offered(swapChoices);
  const postings = offered(marketChoices);
  if (swaps.length + postings.length === 0) {
    return <NothingHere text="This assignment can’t be swapped." />;
  }

  return (
    <>
      <Section choices={swaps} onChoose={choose} title="SWAPS" />
      <Section choices={postings} onChoose={choose} title={`SEND TO ${market.toUpperCase()}`} />
    </>
  );
}

type SectionProps = {
  title: string;
  choices: readonly SwapChoice[];
  onChoose: (choice: SwapChoice) => void;
};

function Section({ title, choices, onChoose }: SectionProps) {
  if (choices.length === 0) return null;
  return (
    <>
      <DozaraText accessibilityRole="header" style={styles.heading}>
        {title}
      </DozaraText>
      {choices.map((choice) => (
        <SelectableItem
          bottomIconName={choice.bottomIconName}
          callback={() => onChoose(choice)}
          description={choice.description}
          key={choice.title}
          title={choice.title}
          topIconName={choice.topIconName}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  content: { flexGrow: 1 },
  heading: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    backgroundColor: appTheme.colors.coolGray[100],
    fontSize: 14,
    fontWeight: '600',
  },
});
