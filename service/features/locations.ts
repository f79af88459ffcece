import { rotaOrRefuse } from '../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../calls/endpoint.ts';

/** Where a person can do a task. */
export const locations: Endpoints = {
  'GET locations': inCompany((question) => ({
    items: locationsOfTask(question, question.query('TaskKey')),
  })),
  'POST locationsForSwaps': inCompany((question) => ({
    items: question
      .body<{ staffKey: string; taskKey: string }[]>('staffAndTaskArray')
      .map((pair) => ({ ...pair, locations: locationsOfTask(question, pair.taskKey) })),
  })),
};

const locationsOfTask = ({ world, company }: CompanyQuestion, key: string) =>
  rotaOrRefuse(world, company).tasks.find(({ taskKey }) => taskKey === key)?.locations ?? [];
