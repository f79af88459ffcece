import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, getStaffDisplayName, StaffDisplayFormat } from 'app/foundation/sharedTypes';
import { memo } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { givesWay } from '../theme/givesWay';
import { labelStyles } from '../theme/labelStyles';
import { backgroundStyle, type ColorPair, chipStyles, foregroundStyle } from './chipStyles';
import { saidInFull } from './saidInFull';
import { cut } from './TaskLabel';
import { TextChip } from './TextChip';

interface LabelledStaff {
  FirstName?: string | null;
  LastName?: string | null;
  Abbreviation?: string | null;
  IsOpenShift?: boolean;
  Style?: ColorPair;
}

export type StaffLabelProps = {
  staff?: LabelledStaff;
  includeLastName?: boolean;
  /** On a page about one record, where the name can be read to its end. */
  isWhole?: boolean;
  /** In characters, of the abbreviation. */
  maxLength?: number;
  isTailEllipsis?: boolean;
  numberOfLines?: number;
  usePriorityOpenShiftsTags?: boolean;
  /** Level with the words beside it: phones leave a text's own padding out of its baseline, but not a view's. */
  isOnBaseline?: boolean;
  /** The name stands beside it, and would be heard twice. */
  isNamedBeside?: boolean;
  struck?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

type KnownStaffProps = StaffLabelProps & { staff: LabelledStaff };

/** Hundreds are drawn, and only those of open shifts listen to the store. */
export const StaffLabel = memo(function StaffLabel({ staff, ...props }: StaffLabelProps) {
  if (!staff) return null;
  return props.usePriorityOpenShiftsTags && staff.IsOpenShift ? (
    <OpenShift {...props} staff={staff} />
  ) : (
    drawNames({ ...props, staff })
  );
});

function OpenShift(props: KnownStaffProps) {
  const isTagShown = useIsOn(FeatureKey.MobilePriorityOpenShiftsTag);
  if (!isTagShown) return drawNames(props);

  const { FirstName, LastName, Abbreviation, Style } = props.staff;
  const isGeneric = FirstName === 'Open' || LastName === 'Open';
  const color = foregroundStyle(Style?.ColorForegroundHex);
  return (
    <Chip {...props} hasName innerStyle={[styles.tag, { borderColor: color?.color }]}>
      <DozaraText
        ellipsizeMode={CUT_END}
        numberOfLines={props.numberOfLines ?? 1}
        style={textStyleOf(props)}
      >
        {isGeneric ? 'OPEN' : `OPEN - ${Abbreviation || LastName}`}
      </DozaraText>
    </Chip>
  );
}

function drawNames(props: KnownStaffProps) {
  const { staff, isWhole, isTailEllipsis } = props;
  const LastName = staff.LastName ?? '';
  const Abbreviation = staff.Abbreviation ?? '';
  const isLastNameShown = props.includeLastName && LastName !== '' && LastName !== Abbreviation;
  const shortName = isLastNameShown
    ? Abbreviation
    : getStaffDisplayName(staff, StaffDisplayFormat.Abbreviation);
  const abbreviation = cut(shortName, props.maxLength);
  const textStyle = textStyleOf(props);
  const inFull = props.isNamedBeside ? undefined : saidInFull(staff.FirstName, LastName);
  if (!isLastNameShown && !props.style && !props.isOnBaseline) {
    return (
      <TextChip
        {...inFull}
        numberOfLines={isWhole ? ALL_LINES : props.numberOfLines}
        style={[backgroundStyle(staff.Style?.ColorBackgroundHex), textStyle]}
      >
        {abbreviation}
      </TextChip>
    );
  }
  return (
    <Chip {...props} hasName={isLastNameShown} innerStyle={isLastNameShown && styles.oneLine}>
      {isLastNameShown && (
        <DozaraText
          ellipsizeMode={isTailEllipsis ? 'tail' : CUT_END}
          numberOfLines={isWhole ? ALL_LINES : 1}
          style={textStyle}
        >
          {LastName}
          {Abbreviation && ',\u00a0'}
        </DozaraText>
      )}
      <DozaraText
        {...(!isLastNameShown && inFull)}
        ellipsizeMode={CUT_END}
        numberOfLines={props.numberOfLines ?? 1}
        style={[textStyle, isLastNameShown && styles.uncut]}
      >
        {isLastNameShown && abbreviation ? `(${abbreviation})` : abbreviation}
      </DozaraText>
    </Chip>
  );
}

type ChipProps = KnownStaffProps & {
  hasName?: boolean;
  innerStyle?: StyleProp<ViewStyle>;
  children: React.ReactNode;
};

function Chip({ staff, hasName, style, innerStyle, children }: ChipProps) {
  return (
    <View
      style={[
        styles.outer,
        hasName && givesWay,
        backgroundStyle(staff.Style?.ColorBackgroundHex),
        style,
      ]}
    >
      <View style={[labelStyles.container, innerStyle]}>{children}</View>
    </View>
  );
}

function textStyleOf({ staff, struck, textStyle }: KnownStaffProps) {
  return [
    chipStyles.text,
    foregroundStyle(staff.Style?.ColorForegroundHex),
    struck && labelStyles.struckText,
    textStyle,
  ];
}

const ALL_LINES = 0;

const CUT_END = Platform.select({ ios: 'clip', default: 'tail' } as const);

const styles = StyleSheet.create({
  outer: { ...StyleSheet.flatten(labelStyles.container), maxWidth: '100%', padding: 0 },
  oneLine: { maxWidth: '100%', flexWrap: 'nowrap' },
  uncut: { flexShrink: 0 },
  tag: { ...StyleSheet.flatten(chipStyles.dashed), borderWidth: 2, padding: 3 },
});
