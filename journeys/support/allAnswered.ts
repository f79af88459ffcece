import type { Service } from '../../service/server.ts';
import { expect } from './journey.ts';

/** Of the calls that the service has heard, none is on its way any more. */
export const allAnswered = (
  service: Service['steer'],
  match: Parameters<Service['steer']['calls']>[0],
) => expect.poll(() => service.calls(match).filter(({ status }) => !status)).toEqual([]);
