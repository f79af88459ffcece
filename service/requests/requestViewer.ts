import { asked } from '../calls/asked.ts';
import type { CompanyQuestion } from '../calls/endpoint.ts';
import { requestBookOf, type StoredRequest } from './requestBook.ts';

/** Who asks about requests, and what their company knows of them. */
export function requestViewer(question: CompanyQuestion) {
  const viewer = asked(question);
  const { userKey } = viewer;
  return {
    ...viewer,
    book: requestBookOf(viewer.rota),
    isOwn: ({ staff, sentBy }: StoredRequest) => userKey === staff.userKey || userKey === sentBy,
  };
}

export type RequestViewer = ReturnType<typeof requestViewer>;
