export {
  ApplicationLifecycleWorkflowFactory,
  ApplicationLifecycleWorkflowStepType,
} from './applicationLifecycleWorkflow';
export { ExclusiveLock } from './ExclusiveLock';
export { StatefulWorkflowExecutor, WorkflowState } from './StatefulWorkflowExecutor';
export { WorkflowResult, WorkflowResultType } from './WorkflowResult';
