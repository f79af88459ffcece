import { tellDone, tellFailure, tellUntilRead } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { back } from 'app/session/place';
import { askAfresh, getNamesElsewhere, getOwnAct, outcomeOf } from 'app/session/server';
import { refreshAfterRequest } from '../refreshAfterRequest';
import type { ChangeLogRequest } from '../state';
import { type ChangeLogWorkflowDetail, changeTicketApi, refreshTickets } from './api';
import { changeListedTicket } from './listedTicket';
import { promotion, type TicketDecision } from './ticketDecisions';

interface Decided {
  ticket: ChangeLogRequest;
  /** As the person has seen it. */
  workflow: ChangeLogWorkflowDetail;
  note: string;
  /** Of the ticket's screen. */
  routeKey: string;
}

/** True once it is done, and the ticket's screen closed. Everything else is told here. */
export function decideTicket(
  decision: TicketDecision,
  decided: Decided,
): AppThunk<Promise<boolean>> {
  const { ticket, workflow, note, routeKey } = decided;
  const { ChangeLogTicketKey: changeLogTicketKey } = ticket;
  return async (dispatch) => {
    const act = getOwnAct();
    const { companyKey = '' } = act;
    const { requestGetChangeLogWorkflowDetail, [decision.endpoint]: endpoint } =
      changeTicketApi.endpoints;
    const readWorkflow = () =>
      dispatch(askAfresh(requestGetChangeLogWorkflowDetail, { companyKey, changeLogTicketKey }));

    const body = {
      companyKey,
      changeLogTicketKey,
      approvalNote: note || undefined,
      timestamp: workflow.Timestamp,
    };
    const change = () => dispatch(endpoint.initiate(body, { track: false })).unwrap();
    const outcome = await outcomeOf(change, {
      // Whoever decides in the next step as well decides anew.
      ends: `${decision.endpoint} ${changeLogTicketKey} ${currentPosition(workflow)}`,
      wasDone: async () => wasHeard(decision, workflow, await readWorkflow()),
    });
    if (outcome.end !== 'done') {
      tellFailure(decision.failure, outcome);
    } else if (outcome.answer?.HasError) {
      tellUntilRead(outcome.answer.Message || decision.failure, getNamesElsewhere(act).join('\n'));
    } else {
      tellDone(decision.done, act);
      dispatch(back({ key: routeKey }));
      dispatch(changeListedTicket(companyKey, changeLogTicketKey, () => undefined));
      dispatch(refreshAfterRequest());
      return true;
    }
    dispatch(refreshTickets());
    return false;
  };
}

/** What the workflow tells of a decision whose answer was lost. Undefined: not enough. */
export function wasHeard(
  decision: TicketDecision,
  before: ChangeLogWorkflowDetail,
  now: ChangeLogWorkflowDetail,
): boolean | undefined {
  if (now.Timestamp === before.Timestamp) return false;
  const isFurther = currentPosition(now) > currentPosition(before);
  return decision === promotion && isFurther ? true : undefined;
}

const currentPosition = ({ WorkflowSteps }: ChangeLogWorkflowDetail) =>
  WorkflowSteps.findIndex(({ IsCurrentStep }) => IsCurrentStep);
