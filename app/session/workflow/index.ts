export {
  ApplicationLifecycleWorkflowFactory,
  ApplicationLifecycleWorkflowStepType,
} from './applicationLifecycleWorkflow';
export { ExclusiveLock } from './ExclusiveLock';
export {
  StatefulWorkflowExecutor,
  type WorkflowFailure,
  WorkflowState,
  type WorkflowStep,
} from './StatefulWorkflowExecutor';
export { WorkflowResult, WorkflowResultType } from './WorkflowResult';
