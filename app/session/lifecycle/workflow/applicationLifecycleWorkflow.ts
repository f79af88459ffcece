import type { AppDispatch, RootState } from 'app/foundation/state';
import { configureNetInfo } from 'app/session/server';
import type { WorkflowStep } from './StatefulWorkflowExecutor';
import { WorkflowResult } from './WorkflowResult';

const ApplicationLifecycleWorkflowStepType = {
  ConfigureNetInfo: 'Configure Net Info',
} as const;

export class ApplicationLifecycleWorkflowFactory {
  readonly configureNetInfo: WorkflowStep = {
    workflowStepType: ApplicationLifecycleWorkflowStepType.ConfigureNetInfo,
    execution: async () => {
      configureNetInfo();
      return WorkflowResult.Pass();
    },
  };

  readonly baseWorkflow: WorkflowStep[] = [this.configureNetInfo];

  constructor(
    readonly dispatch: AppDispatch,
    readonly getState: () => RootState,
  ) {}
}
