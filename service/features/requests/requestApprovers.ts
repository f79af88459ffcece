import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { APPROVER_TAGS, workflowSteps } from '../../requests/workflows.ts';
import { pascalCase } from '../../schedule/records.ts';

/** Who may be chosen to decide: asked by older calls for a new request, by newer ones for any other. */
export const requestApprovers: Endpoints = {
  'POST mobileRequest/approvers': inCompany((question) => {
    const [first] = stepRecords(question);
    return {
      CurrentWorkflowStep: first && {
        ...pascalCase(first),
        Approvers: first.approvers.map(pascalCase),
      },
    };
  }),
  'GET mobileRequest/approverTags': inCompany(() =>
    APPROVER_TAGS.map(({ style, ...tag }) => ({ ...pascalCase(tag), Style: pascalCase(style) })),
  ),
  'POST mobileRequest/approverUserKeysFromTags': inCompany(taggedApprovers),

  'GET request/requestBundleApprovers': inCompany((question) => {
    const steps = stepRecords(question);
    const current = Number(question.optionalQuery('CurrentWorkflowStepOrdinal') ?? 0);
    const hasNext = question.optionalQuery('IncludeNextStepApprovers') === 'true';
    return {
      currentWorkflowStep: steps[current],
      nextWorkflowStep: hasNext ? steps[current + 1] : undefined,
    };
  }),
  'GET request/requestBundleApproverTags': inCompany(() => APPROVER_TAGS),
  'POST request/requestBundleApproversFromTags': inCompany(taggedApprovers),
};

const stepRecords = (question: CompanyQuestion) =>
  workflowSteps(question).map(({ name, approvers }, stepOrder) => ({
    name,
    stepOrder,
    approvers: approvers.map(({ userKey, name }) => ({ approverUserKey: userKey, name })),
  }));

/** Those who carry one of the tags of each category that is named. */
function taggedApprovers(question: CompanyQuestion): string[] {
  const included = question.body<number[]>('IncludedTags');
  const categories = Object.values(
    Object.groupBy(
      APPROVER_TAGS.filter(({ tagKey }) => included.includes(tagKey)),
      ({ categoryKey }) => categoryKey,
    ),
  );
  const approvers = workflowSteps(question).flatMap((step) => step.approvers);
  const found = approvers.filter(({ tagKeys }) =>
    categories.every((tags) => tags?.some(({ tagKey }) => tagKeys.includes(tagKey))),
  );
  return [...new Set(found.map(({ userKey }) => userKey))];
}
