import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  FontAwesomeIconNames,
  IconColorType,
  IconType,
  NamedPicture,
  Pressable,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ManagedTimePunch } from '../managedPunches';
import { isRequest, type PunchGroup } from './groupPunches';
import { PunchTimes } from './PunchTimes';

type PunchBoxProps = {
  group: PunchGroup;
  isAttested: boolean;
  onOpen: (punch: ManagedTimePunch) => void;
};

/** Punches that belong together. Touched, it opens what there is to be put right. */
export function PunchBox({ group: { kind, punches }, isAttested, onOpen }: PunchBoxProps) {
  if (kind !== 'beingEdited') {
    return (
      <View style={styles.box}>
        {punches.map((punch) => (
          <Opening
            key={`${punch.TimePunchEventKey} ${punch.TimePunchEventRequestKey}`}
            onOpen={onOpen}
            punch={punch}
          >
            {kind === 'missing' ? (
              <MissingPunch punch={punch} />
            ) : (
              <>
                <Heading isAttested={isAttested} isPending={kind === 'asked'} punch={punch} />
                <PunchFacts punch={punch} />
              </>
            )}
          </Opening>
        ))}
      </View>
    );
  }
  // Whoever has asked for something already goes on with that, rather than asking for two things.
  const [recorded, ...others] = punches;
  const request = others.find(isRequest);
  if (!recorded || !request) return null;
  return (
    <View style={styles.box}>
      <Opening onOpen={onOpen} punch={request}>
        <Heading isAttested={isAttested} isPending punch={recorded} />
        <PunchFacts punch={recorded} />
        {others.map((punch) => (
          <PunchFacts isBelowItsPunch key={punch.TimePunchEventRequestKey} punch={punch} />
        ))}
      </Opening>
    </View>
  );
}

type OpeningProps = {
  punch: ManagedTimePunch;
  onOpen: (punch: ManagedTimePunch) => void;
  children: React.ReactNode;
};

const Opening = ({ punch, onOpen, children }: OpeningProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={punch.IsViewOnly}
    onPress={() => onOpen(punch)}
    style={punch.IsViewOnly && styles.viewOnly}
    testID="ManageTimePunches:Punch"
  >
    {children}
  </Pressable>
);

type HeadingProps = { punch: ManagedTimePunch; isAttested: boolean; isPending: boolean };

function Heading({ punch, isAttested, isPending }: HeadingProps) {
  const { TimePunchTask: task, TimePunchAttestationMessageKey: agreedTo } = punch;
  const backgroundColor = scheduleFormatters.formatColor(task?.Style?.ColorBackgroundHex);
  return (
    <View style={[styles.heading, { backgroundColor }]}>
      <View style={styles.task}>{task && <TaskLabel task={task} />}</View>
      {isAttested && (
        <NamedPicture
          name={agreedTo === undefined ? 'Not attested' : 'Attested'}
          style={styles.attested}
        >
          <DozaraIcon
            iconColor={agreedTo === undefined ? IconColorType.DANGER : IconColorType.SUCCESS}
            iconName={FontAwesome5ProIconNames.Clock}
            iconSize="xs"
            iconType={IconType.FontAwesome5Pro}
          />
        </NamedPicture>
      )}
      {isPending && (
        <NamedPicture name="Waits for approval">
          <DozaraIcon
            iconColor={IconColorType.CONFLICT}
            iconName={FontAwesomeIconNames.Warning}
            iconSize="xs"
            iconType={IconType.FontAwesome5}
          />
        </NamedPicture>
      )}
    </View>
  );
}

function PunchFacts({
  punch,
  isBelowItsPunch = false,
}: {
  punch: ManagedTimePunch;
  isBelowItsPunch?: boolean;
}) {
  return (
    <View style={isRequest(punch) && styles.pending}>
      <PunchTimes isUntitled={isBelowItsPunch} punch={punch} />
      <LabelledText label="Reason Code" text={punch.TimeClockReasonCode} />
      <LabelledText label="Note" text={punch.Note} />
    </View>
  );
}

const LabelledText = ({ label, text }: { label: string; text?: string }) =>
  text ? (
    <DozaraText style={styles.text}>
      <DozaraText style={styles.label}>{label}: </DozaraText>
      {text}
    </DozaraText>
  ) : null;

const MissingPunch = ({ punch }: { punch: ManagedTimePunch }) => (
  <View style={!punch.IsViewOnly && styles.missing}>
    <View style={[styles.heading, styles.missingHeading]}>
      <DozaraText style={[styles.task, styles.label]}>Missing Time Punch</DozaraText>
      <DozaraIcon
        iconColor={IconColorType.DANGER}
        iconName={FontAwesomeIconNames.Missing}
        iconSize="xs"
        iconType={IconType.FontAwesome5}
      />
    </View>
    <PunchTimes isMissing punch={punch} />
  </View>
);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: Colors.BorderLightBlue, backgroundColor: Colors.White },
  viewOnly: { opacity: 0.5 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 32,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  task: { flex: 1, alignItems: 'flex-start' },
  /** A task may have the colour of the clock. */
  attested: { padding: 3, borderRadius: 12, backgroundColor: Colors.White },
  pending: { margin: 4, backgroundColor: Colors.PendingTimePunch },
  text: { paddingHorizontal: 10, paddingBottom: 8 },
  label: { fontWeight: 'bold' },
  missing: { backgroundColor: Colors.MissingTimePunchRed },
  missingHeading: { backgroundColor: Colors.TimePunchOffWhite },
});
