import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { begin, chooseDays, chooseTask } from './support/makeRequest.ts';
import { button, seen } from './support/visible.ts';

const SUBMIT = { path: 'mobileRequest/addRequest' };

test.use({ now: '2026-03-02T05:00:00-05:00' });

const contact = ({ page }: App) => page.getByRole('checkbox', { name: 'Ben Berger' });

for (const { of, days, question } of [
  { of: 'a day in conflict', days: ['March 17', 'March 18'], question: /1 ran into conflicts/ },
  { of: 'a shift to split', days: ['March 24', 'March 25'], question: /1 will result in a split/ },
]) {
  test(`whoever writes a message by then is told of ${of}, and goes there when they like`, async ({
    app,
    service,
  }) => {
    await begin(app);
    await chooseTask(app, 'VAC');
    await chooseDays(app, 'Start Date', ...days);
    service.hold(SUBMIT);
    await button(app, 'Submit').click();
    await seen(app, 'Tab:Messages').click();
    await button(app, 'Compose Message').click();
    await contact(app).click();
    service.release();
    await button(app, 'See Request').click();
    await expect(app.text(question)).toBeVisible();
    await seen(app, 'Tab:Messages').click();
    await expect(contact(app)).toBeChecked();
  });
}
