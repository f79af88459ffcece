import { ColorScheme } from 'app/kit';
import { SelfSchedulingAssignmentActionType } from '../state';
import { getPropsToPresent } from './feedback';

const { Claim, Remove } = SelfSchedulingAssignmentActionType;
const { Success, Muted, Danger } = ColorScheme;

test.each<[string, Parameters<typeof getPropsToPresent>, string, ColorScheme]>([
  ['a claim that was granted', [Claim, 200], 'Assignment Confirmed', Success],
  ['one given back', [Remove, 200, null, null], 'Assignment Removed', Muted],
  ['a refusal by the service', [Claim, 200, 'ours', 'Limit reached'], 'Limit reached', Danger],
  ['a reason of the app', [Claim, 200, 'ours'], 'ours', Danger],
  ['a failure with a reason', [Remove, 404, 'ours', 'theirs'], 'ours', Danger],
  ['a failed claim', [Claim, 409, undefined, 'theirs'], 'Assignment Unavailable', Danger],
  ['a failure without a status', [Remove], 'Removal Unsuccessful', Danger],
])('%s', (_, feedback, title, colorScheme) => {
  expect(getPropsToPresent(...feedback)).toEqual({ title, colorScheme, duration: 2000 });
});
