import { isDefined } from 'app/foundation/records';
import { codeOf, nameWithCode, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { type IconSize, IconType } from '../icons/iconTypes';
import { SvgPendingIcon } from '../icons/SvgPendingIcon';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { labelStyles } from '../theme/labelStyles';
import { appTheme } from '../theme/theme';
import { backgroundStyle, type ColorPair, chipStyles, foregroundStyle } from './chipStyles';
import { saidInFull } from './saidInFull';
import { formatColor } from './scheduleFormatters';
import { TextChip } from './TextChip';

export enum TaskLabelType {
  Original = 'Original',
  /** Bordered, with the time beside or below the name. */
  NurseScheduling = 'NurseScheduling',
}

export type TaskLabelProps = {
  task: { Name?: string; Abbreviation?: string; Style?: ColorPair };
  taskLabelType?: TaskLabelType;
  isUseTaskName?: boolean;
  surgeon?: string;
  /** In characters, the surgeon included. */
  maxLength?: number;
  time?: string;
  renderTimeBelow?: boolean;
  numberOfLines?: number;
  isPending?: boolean;
  disabled?: boolean;
  struck?: boolean;
  /** The name stands beside it, and would be heard twice. */
  isNamedBeside?: boolean;
  /** Two hex digits of alpha. */
  backgroundOpacity?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  showSwapMarketIcon?: boolean;
  swapMarketSwapType?: SwapMarketSwapType;
  showClockIcon?: boolean;
  showRoomIcon?: boolean;
  showNoteIcon?: boolean;
  /** In points. The pin and the note show only with one. */
  iconSize?: number;
};

const MAX_PENDING_LENGTH = 5;
const PIN: IconName = 'thumb-tack';
const THIN_SPACE = '\u2009';

export const TaskLabel = memo(function TaskLabel(props: TaskLabelProps) {
  const { task, taskLabelType, isPending, disabled, struck, backgroundOpacity, iconSize } = props;
  const colors = task.Style;
  const isBordered = taskLabelType === TaskLabelType.NurseScheduling;
  const background = disabled
    ? styles.disabled
    : backgroundStyle(colors?.ColorBackgroundHex, backgroundOpacity);
  const textStyle = [
    chipStyles.text,
    disabled ? styles.disabledText : foregroundStyle(colors?.ColorForegroundHex),
    struck && labelStyles.struckText,
    props.textStyle,
  ];
  if (isOnlyText(props)) {
    return (
      <TextChip
        {...(!props.surgeon && !props.isNamedBeside && saidInFull(nameWithCode(task), props.time))}
        numberOfLines={props.numberOfLines}
        style={[background, textStyle]}
      >
        {originalText(props)}
      </TextChip>
    );
  }

  const ownColor = formatColor(colors?.ColorForegroundHex) || Colors.Black;
  const iconColor = disabled ? Colors.White : ownColor;
  const pin = props.showSwapMarketIcon && iconSize ? PIN : undefined;
  const marks = [pin, swapIconName(props.swapMarketSwapType)].filter(isDefined);
  // Beside two lines a mark would take its room from both.
  const areMarksInText = !isBordered && (props.numberOfLines ?? 1) > 1;
  const drawnMarks = marks.map((name) => (
    <MarkIcon color={iconColor} isInText={areMarksInText} key={name} name={name} size={iconSize} />
  ));

  return (
    <View
      style={[
        isBordered ? styles.bordered : styles.original,
        disabled ? styles.disabled : backgroundStyle(colors?.ColorBackgroundHex, backgroundOpacity),
        props.style,
        isPending && styles.pending,
      ]}
    >
      {!areMarksInText && drawnMarks}
      {props.showClockIcon && <BoxedIcon color={ownColor} name="clock" size="xs" />}
      {props.showRoomIcon && <BoxedIcon color={ownColor} name="cube" size={inPoints(iconSize)} />}
      {isBordered ? (
        <NameAndTime {...props} textStyle={textStyle} />
      ) : (
        <DozaraText ellipsizeMode="clip" numberOfLines={props.numberOfLines ?? 1} style={textStyle}>
          {areMarksInText && drawnMarks}
          {areMarksInText && marks.length > 0 && THIN_SPACE}
          {originalText(props)}
        </DozaraText>
      )}
      {props.showNoteIcon && iconSize ? (
        <MarkIcon color={iconColor} isNote name="comment" size={iconSize} />
      ) : null}
    </View>
  );
});

function isOnlyText(props: TaskLabelProps): boolean {
  return !(
    props.taskLabelType === TaskLabelType.NurseScheduling ||
    props.style ||
    props.isPending ||
    props.showSwapMarketIcon ||
    props.swapMarketSwapType !== undefined ||
    props.showClockIcon ||
    props.showRoomIcon ||
    props.showNoteIcon
  );
}

function NameAndTime({
  task,
  time,
  isPending,
  maxLength,
  numberOfLines = 1,
  renderTimeBelow,
  textStyle,
}: TaskLabelProps) {
  const timeText = time ? (
    <DozaraText numberOfLines={numberOfLines} style={textStyle}>
      {time}
    </DozaraText>
  ) : null;
  return (
    <View style={styles.column}>
      <View style={styles.topRow}>
        <DozaraText ellipsizeMode="clip" numberOfLines={numberOfLines} style={textStyle}>
          {cut(codeOf(task), isPending ? MAX_PENDING_LENGTH : maxLength)}
        </DozaraText>
        {!renderTimeBelow && timeText}
        {isPending && <SvgPendingIcon height={13} width={10} />}
      </View>
      {renderTimeBelow && timeText}
    </View>
  );
}

type MarkIconProps = {
  name: IconName;
  size?: number;
  color: string;
  isNote?: boolean;
  isInText?: boolean;
};

function MarkIcon({ name, size, color, isNote, isInText }: MarkIconProps) {
  const standingAlone = isNote ? styles.note : styles.mark;
  return (
    <DozaraIcon
      iconName={name}
      iconSize={inPoints(size)}
      iconType={isNote ? IconType.MaterialCommunity : IconType.FontAwesome5}
      overrideColor={color}
      overrideStyle={isInText ? undefined : standingAlone}
    />
  );
}

function BoxedIcon({ name, size, color }: { name: IconName; size?: IconSize; color: string }) {
  return (
    <View style={styles.iconBox}>
      <DozaraIcon
        iconName={name}
        iconSize={size}
        iconType={IconType.FontAwesome5Pro}
        overrideColor={color}
      />
    </View>
  );
}

function inPoints(size: number | undefined): IconSize | undefined {
  return size ? `${size}px` : undefined;
}

function swapIconName(type: SwapMarketSwapType | undefined): IconName | undefined {
  if (type === SwapMarketSwapType.OneWay) return 'long-arrow-right';
  return type === SwapMarketSwapType.TwoWay ? 'exchange' : undefined;
}

function originalText({ task, isUseTaskName, surgeon, maxLength, time }: TaskLabelProps): string {
  const code = surgeon ? `${codeOf(task)} [${surgeon}]`.trimStart() : codeOf(task);
  const name = cut(isUseTaskName ? task.Name : code, maxLength);
  return time ? `${name} ${time}` : name;
}

export function cut(text: string | null | undefined, maxLength: number | undefined): string {
  return (maxLength ? text?.slice(0, maxLength) : text) ?? '';
}

const styles = StyleSheet.create({
  original: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    padding: 5,
    borderRadius: 3,
  },
  bordered: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-start',
    borderWidth: 1,
    borderColor: appTheme.colors.coolGray[300],
    paddingHorizontal: 4,
    paddingVertical: 1,
  },
  pending: { ...StyleSheet.flatten(chipStyles.dashed), borderRadius: 1 },
  disabled: { backgroundColor: Colors.Grey },
  disabledText: { color: Colors.White },
  column: { flexDirection: 'column', flexShrink: 1 },
  topRow: { flexDirection: 'row', justifyContent: 'space-between', gap: 4, paddingRight: 1 },
  iconBox: { justifyContent: 'center', paddingRight: 4 },
  mark: { marginTop: -3, marginRight: 2, marginLeft: 4 },
  note: { marginTop: 2, marginRight: 2, marginLeft: 4 },
});
