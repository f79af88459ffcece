import type { Span } from '@opentelemetry/api';
import type { SpanOwner } from './types';

export const ROOT_SPAN_NAME = 'Dozara.Mobile';

export function applyCustomAttributesToSpan(span: Span, { userKey, companyKey }: SpanOwner): void {
  if (companyKey) span.setAttribute('companykey', companyKey);
  if (userKey) span.setAttribute('enduser.id', userKey);
}
