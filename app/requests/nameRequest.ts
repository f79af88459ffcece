import { RequestType } from 'app/foundation/sharedTypes';
import { nameEntryOf } from 'app/schedule';

type NamedRequest = Parameters<typeof nameEntryOf>[0] & { RequestType: RequestType };

/** Whoever asks to be taken off a shift must not seem to ask for it. */
export function nameRequest(
  request: NamedRequest,
  company: Parameters<typeof nameEntryOf>[1],
): string {
  const name = nameEntryOf(request, company);
  return request.RequestType === RequestType.Delete ? `Removal from ${name}` : name;
}
