import type { AppDispatch, RootState } from 'app/foundation/state';
import { Mutex } from 'async-mutex';
import type { WorkflowResult } from './WorkflowResult';

export enum WorkflowState {
  Pending = 0,
  Error = 1,
  Executing = 2,
  Complete = 3,
}

export interface WorkflowStep {
  workflowStepType: string;
  execution: () => Promise<WorkflowResult>;
}

interface WorkflowFailure {
  error?: unknown;
  failedStep: WorkflowStep;
}

/** Runs its steps in order and stops at the first that fails; the next run begins with that one. */
export class StatefulWorkflowExecutor {
  private readonly mutex = new Mutex();
  private currentState = WorkflowState.Pending;
  private failureState?: WorkflowFailure;

  constructor(
    public workflows: WorkflowStep[],
    readonly dispatch: AppDispatch,
    readonly getState: () => RootState,
  ) {}

  /** True when no step remains. A run that is still going on isn't joined: the answer is false. */
  async execute(): Promise<boolean> {
    if (this.mutex.isLocked()) return false;

    return this.mutex.runExclusive(async () => {
      this.currentState = WorkflowState.Executing;
      this.failureState = undefined;

      const passed = await this.countPassingSteps();
      this.workflows = this.workflows.slice(passed);

      const isComplete = this.workflows.length === 0;
      this.currentState = isComplete ? WorkflowState.Complete : WorkflowState.Error;
      return isComplete;
    });
  }

  private async countPassingSteps(): Promise<number> {
    let passed = 0;
    for (const step of this.workflows) {
      try {
        const result = await step.execution();
        if (!result.isSuccess()) {
          this.handleWorkflowFailure(step);
          break;
        }
      } catch (error) {
        this.handleWorkflowException(step, error);
        break;
      }
      passed++;
    }
    return passed;
  }

  handleWorkflowException(step: WorkflowStep, error: unknown): void {
    this.handleFailedWorkflow(step, error);
  }

  handleWorkflowFailure(step: WorkflowStep): void {
    this.handleFailedWorkflow(step);
  }

  handleFailedWorkflow(failedStep: WorkflowStep, error?: unknown): void {
    this.failureState = { error, failedStep };
    this.currentState = WorkflowState.Error;
  }

  getFailureState(): WorkflowFailure | undefined {
    return this.failureState;
  }

  getCurrentState(): WorkflowState {
    return this.currentState;
  }
}
