import { buildValidationMessageHtml, ConflictMessage, ConflictMessageView } from 'app/conflicts';
import { AssignmentConflictType, ConflictAction } from 'app/conflicts/state';
import { Badge, Colors } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const subjects = {
  conflictStaffMembers: {
    ann: {
      StaffMemberKey: 'ann',
      FirstName: 'Ann',
      LastName: 'Chen',
      Abbreviation: 'AC',
      Style: { ColorForegroundHex: '1F7BB6', ColorBackgroundHex: 'E2E6EE' },
    },
  },
  conflictTasks: {
    night: {
      TaskKey: 'night',
      Name: 'Night shift',
      Abbreviation: 'NIGHT',
      ShowStartTime: true,
      ShowEndTime: true,
      Style: { ColorForegroundHex: 'FFFFFF', ColorBackgroundHex: '1F7BB6' },
    },
  },
};

const MessageData = {
  StaffMemberKey: 'ann',
  TaskKey: 'night',
  Date: '3/10/2026',
  StartTime: '7:00 PM',
  EndTime: '7:00 AM',
};
const incompatible = {
  ConflictType: AssignmentConflictType.IncompatibleDayToDay,
  ConflictAction: ConflictAction.Block,
  MessageData,
};
const unavailable = {
  ConflictType: AssignmentConflictType.OverlapsExistingAssignment,
  MessageData,
};
const inWords = {
  ConflictType: AssignmentConflictType.StaffTargetMax,
  Message:
    'With this assignment Ann Chen would work more nights in a row than the agreement of the intensive care unit allows in any month, and there is nobody who could take one of them.',
};

/** Why an assignment is refused, as requests and swaps tell it. */
export function Conflicts() {
  const messages = buildValidationMessageHtml([incompatible, unavailable, inWords], subjects);
  return (
    <GallerySection title="Conflicts">
      <GalleryItem name="ConflictMessage, several">
        {messages.map((pieces, index) => (
          <ConflictMessage key={index} pieces={pieces} />
        ))}
      </GalleryItem>
      {[unavailable, inWords].map((reason) => (
        <GalleryItem key={reason.ConflictType} name="ConflictMessageView, 60 high">
          <View style={styles.row}>
            <ConflictMessageView {...subjects} conflictReason={reason} maxHeight={60}>
              <Badge text="+2" />
            </ConflictMessageView>
          </View>
        </GalleryItem>
      ))}
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  row: { width: 240, borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.BorderColorGrey },
});
