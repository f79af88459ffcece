import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import {
  convertCamelCaseObjectToPascalCase,
  convertPascalCaseObjectToCamelCase as toCamelCase,
} from 'app/foundation/records';
import type { TagRecord } from 'app/kit';
import type { RequestApprover } from '../state';
import { type ApproverQuestion, approverCalls } from './approverCalls';

/** A request passes several, from approver to approver. */
export interface RequestWorkflowStep {
  name?: string | null;
  stepOrder: number;
  approvers: readonly RequestApprover[];
}

export interface ApproverSteps {
  currentWorkflowStep?: RequestWorkflowStep;
  nextWorkflowStep?: RequestWorkflowStep;
}

interface TaggedArgs {
  question: ApproverQuestion;
  tagKeys: readonly (number | string)[];
  /** Of whoever asks. */
  userKey: string;
}

const MAYBE_NONE = {
  ...TOLD_BY_CALLER,
  expects: { nullOr: 'list' },
  keepsGaps: false,
} as const;

const approverApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    requestGetApprovers: build.query<ApproverSteps, ApproverQuestion>({
      query: (question) => approverCalls(question).approvers(question),
      transformResponse: (answer: object, _, { bundle }) => {
        const steps = readSteps(answer);
        const isHandedOn = bundle && !bundle.isResubmitted;
        return isHandedOn ? steps : { currentWorkflowStep: steps.currentWorkflowStep };
      },
      extraOptions: { failureToldBy: 'caller', expects: 'record' },
    }),
    /** By which the approvers of a workflow can be told apart. */
    requestGetApproverTags: build.query<TagRecord[], ApproverQuestion>({
      query: (question) => approverCalls(question).tags(question),
      transformResponse: (answer: object[] | null) =>
        (answer ?? []).map((tag) => convertCamelCaseObjectToPascalCase<TagRecord>(tag, 2)),
      extraOptions: MAYBE_NONE,
    }),
    requestGetTaggedApprovers: build.query<string[], TaggedArgs>({
      query: ({ question, tagKeys, userKey }) =>
        approverCalls(question).tagged(question, tagKeys, userKey),
      transformResponse: (answer: string[] | null) => answer ?? [],
      extraOptions: MAYBE_NONE,
    }),
  }),
  overrideExisting: false,
});

export const {
  useRequestGetApproversQuery,
  useRequestGetApproverTagsQuery,
  useRequestGetTaggedApproversQuery,
} = approverApi;

export const { requestGetTaggedApprovers } = approverApi.endpoints;

/** The older call writes the same names with capital letters. */
function readSteps(answer: object): ApproverSteps {
  const { currentWorkflowStep, nextWorkflowStep } =
    toCamelCase<{
      [Step in keyof ApproverSteps]: object | null;
    }>(answer);
  return {
    currentWorkflowStep: readStep(currentWorkflowStep),
    nextWorkflowStep: readStep(nextWorkflowStep),
  };
}

function readStep(answer: object | null | undefined): RequestWorkflowStep | undefined {
  if (!answer) return undefined;
  const step = toCamelCase<RequestWorkflowStep>(answer);
  // An empty one stands for whom the service couldn't make: the list tells that somebody is missing.
  const approvers = (step.approvers ?? []).map((one) => toCamelCase<RequestApprover>(one ?? {}));
  return { ...step, approvers };
}

export const listApprovers = ({ currentWorkflowStep, nextWorkflowStep }: ApproverSteps = {}) => [
  ...(currentWorkflowStep?.approvers ?? []),
  ...(nextWorkflowStep?.approvers ?? []),
];
