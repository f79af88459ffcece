import { useThunkDispatch } from 'app/foundation/state';
import { Bar, BasicButton, buttonBarRoom, Colors, DismissibleAlert, readableWidth } from 'app/kit';
import { useNotePrompt } from 'app/notes';
import { RouteKey } from 'app/session/navigation';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { ChangeLogRequest } from '../state';
import type { ChangeLogWorkflowDetail } from './api';
import { decideTicket } from './decideTicket';
import { promotion, rejection, type TicketDecision } from './ticketDecisions';

type RequestChangeLogActionButtonsProps = {
  changeLogRequest: ChangeLogRequest;
  changeLogWorkflow: ChangeLogWorkflowDetail;
};

/** Each asks for a note first. While one decision is under way, nobody makes the other. */
export function RequestChangeLogActionButtons(props: RequestChangeLogActionButtonsProps) {
  const rejecting = useDecision(rejection, props);
  const promoting = useDecision(promotion, props);
  const isHeld = rejecting.isSending || promoting.isSending;
  return (
    <Bar style={styles.bar}>
      {[rejecting, promoting].map(({ title, color, isPossible, isSending, ask }) => (
        <BasicButton
          backgroundColor={color}
          disabled={!isPossible || isHeld}
          key={color}
          onPress={ask}
          showLoadingSpinner={isSending}
          style={styles.button}
          textColor={Colors.White}
          title={title}
        />
      ))}
    </Bar>
  );
}

function useDecision(
  decision: TicketDecision,
  { changeLogRequest: ticket, changeLogWorkflow: workflow }: RequestChangeLogActionButtonsProps,
) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const step = workflow.WorkflowSteps.find(({ IsCurrentStep }) => IsCurrentStep);
  const isNoteRequired = step && decision.isNoteRequired(step);
  const prompt = useNotePrompt({
    recordKey: ticket.ChangeLogTicketKey,
    title: decision.prompt,
    sendLabel: 'Send',
    placeholder: `${decision.placeholder} ${isNoteRequired ? 'required' : 'optional'}`,
    maxLength: 500,
    async send(note) {
      if (!isNoteRequired || note) {
        return dispatch(decideTicket(decision, { ticket, workflow, note, routeKey }));
      }
      DismissibleAlert.alert(decision.noteMissing, '', { showCancel: false });
      return false;
    },
  });
  return {
    ...prompt,
    color: decision.color,
    title: step && decision.getTitle(step),
    isPossible: step !== undefined,
  };
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    ...buttonBarRoom,
    borderTopWidth: 1,
    borderTopColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
  button: { flex: 1, maxWidth: readableWidth.maxWidth / 2 },
});
