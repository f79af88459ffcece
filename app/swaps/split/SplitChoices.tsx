import { FontAwesome5ProIconNames, type IconName, NothingHere, PageScroll } from 'app/kit';
import { useMarketName } from '../market/marketName';
import { SelectableItem } from '../selection/SelectableItem';
import type { SplitEntry } from './splitHalves';
import { SplitShiftActionType } from './submitSplitShift';

type SplitChoicesProps = {
  /** The half itself. */
  scheduleEntry: SplitEntry;
  isShowKeep: boolean;
  showSendToAvailableShifts: boolean;
  onSelectAction: (type: SplitShiftActionType) => void;
};

interface Choice {
  type: SplitShiftActionType;
  title: string;
  description: string;
  icon: IconName;
  isOffered?: boolean;
}

export function SplitChoices({
  scheduleEntry: { CurrentUserCanSendToSwapMarket, CurrentUserIsAllowedToSwap },
  isShowKeep,
  showSendToAvailableShifts,
  onSelectAction,
}: SplitChoicesProps) {
  const market = useMarketName();
  const choices: Choice[] = [
    {
      type: SplitShiftActionType.Keep,
      title: 'Keep',
      description: 'Keep the shift on the current Staff member.',
      icon: 'thumbs-up',
      isOffered: isShowKeep,
    },
    {
      type: SplitShiftActionType.AvailableShift,
      title: `Send to ${market}`,
      description: 'A notification will be sent to all qualified staff.',
      icon: FontAwesome5ProIconNames.CalendarList,
      isOffered: CurrentUserCanSendToSwapMarket && showSendToAvailableShifts,
    },
    {
      type: SplitShiftActionType.Swap,
      title: 'Choose Staff',
      description: 'Select the staff you want to swap with.',
      icon: FontAwesome5ProIconNames.User,
      isOffered: CurrentUserIsAllowedToSwap,
    },
  ];

  const offered = choices.filter(({ isOffered }) => isOffered);
  if (offered.length === 0) {
    return <NothingHere text="This half can only be kept, like the first." />;
  }
  return (
    <PageScroll>
      {offered.map(({ type, title, description, icon }) => (
        <SelectableItem
          bottomIconName={icon}
          callback={() => onSelectAction(type)}
          description={description}
          key={type}
          title={title}
        />
      ))}
    </PageScroll>
  );
}
