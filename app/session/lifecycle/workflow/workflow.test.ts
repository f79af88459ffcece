import { ExclusiveLock } from './ExclusiveLock';
import {
  StatefulWorkflowExecutor,
  WorkflowState,
  type WorkflowStep,
} from './StatefulWorkflowExecutor';
import { WorkflowResult } from './WorkflowResult';

function makeExecutor(steps: Record<string, () => Promise<WorkflowResult>>) {
  const workflows = Object.entries(steps).map(
    ([workflowStepType, execution]): WorkflowStep => ({ workflowStepType, execution }),
  );
  return new StatefulWorkflowExecutor(workflows, jest.fn(), jest.fn());
}

describe('a workflow', () => {
  const pass = () => jest.fn(async () => WorkflowResult.Pass());

  test('is complete when it has no steps', async () => {
    const executor = makeExecutor({});
    expect(executor.getCurrentState()).toBe(WorkflowState.Pending);
    expect(await executor.execute()).toBe(true);
    expect(executor.getCurrentState()).toBe(WorkflowState.Complete);
  });

  test('stops at the first failure and goes on from there the next time', async () => {
    const [first, third] = [pass(), pass()];
    const second = pass().mockResolvedValueOnce(WorkflowResult.Fail('refused'));
    const executor = makeExecutor({ first, second, third });

    expect(await executor.execute()).toBe(false);
    expect(executor.getFailureState()).toEqual({
      failedStep: expect.objectContaining({ workflowStepType: 'second' }),
      error: undefined,
    });
    expect(third).not.toHaveBeenCalled();

    expect(await executor.execute()).toBe(true);
    expect(executor.getFailureState()).toBeUndefined();
    expect([first, second, third].map((step) => step.mock.calls.length)).toEqual([1, 2, 1]);
  });

  test('keeps what a step threw, and refuses a second run beside the first', async () => {
    const error = new Error('broken');
    const executor = makeExecutor({ only: () => Promise.reject(error) });

    const running = executor.execute();
    expect(await executor.execute()).toBe(false);
    expect(executor.getCurrentState()).toBe(WorkflowState.Executing);

    expect(await running).toBe(false);
    expect(executor.getFailureState()?.error).toBe(error);
    expect(executor.getCurrentState()).toBe(WorkflowState.Error);
  });
});

describe('the lock', () => {
  test('tells a waiting caller at once, and lets it in after the release', async () => {
    const lock = new ExclusiveLock();
    const events: string[] = [];
    const enter = (name: string) =>
      lock
        .acquire(
          () => events.push(`${name} before`),
          (isCancelled) => events.push(`${name} after, cancelled: ${isCancelled}`),
        )
        .then(() => events.push(`${name} holds`));

    await enter('first');
    const second = enter('second');
    await Promise.resolve();
    expect(events).toEqual(['first before', 'first holds', 'second before']);

    lock.release();
    await second;
    expect(events.slice(3)).toEqual(['first after, cancelled: false', 'second holds']);
    expect(lock.isLocked()).toBe(true);
  });

  test('keeps its holder when the waiting callers are sent away', async () => {
    const lock = new ExclusiveLock();
    const afterRelease = jest.fn();
    await lock.acquire(undefined, afterRelease);
    const waiting = lock.acquire();
    lock.cancel();

    await expect(waiting).rejects.toThrow();
    expect(afterRelease).toHaveBeenCalledWith(true);
    expect(lock.isLocked()).toBe(true);
  });
});
