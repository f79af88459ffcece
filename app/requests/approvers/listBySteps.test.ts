import { listBySteps } from './listBySteps';

const step = (name: string | null, approverUserKey: string) => ({
  name,
  stepOrder: 0,
  approvers: [{ approverUserKey, name: approverUserKey }],
});

test('a bundle is handed on, or to somebody else in its step, whether steps have a name or not', () => {
  const steps = {
    currentWorkflowStep: step('Charge Nurse', 'ann'),
    nextWorkflowStep: step(null, 'ben'),
  };
  const bundle = { requestBundleKey: 'days', currentStep: 0, isResubmitted: false };
  const approvers = listBySteps(steps, { companyKey: 'north', bundle });
  expect(approvers.map(({ section, isCurrentStep }) => [section, isCurrentStep])).toEqual([
    ['NEXT STEP', false],
    ['CURRENT STEP: CHARGE NURSE', true],
  ]);
});
