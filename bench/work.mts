import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { BrowserContext, Page } from '@playwright/test';
import { ROOT } from '../scripts/packages.mjs';

const KEPT = join(ROOT, 'bench/work.json');
const SETTLED_MS = 2500;

declare global {
  /** How many components React has drawn since the page was opened. */
  var componentsDrawn: number;
}

/** Of one thing that a person does: the program fetched for it in kB, the calls, the components drawn. */
type Work = { program: number; calls: number; drawn: number };

/** What the app does for the commonest things, in counts that are the same on the busiest machine. */
export async function printWork(phone: BrowserContext, app: string, isKept: boolean) {
  const before: Record<string, Work> = JSON.parse(await readFile(KEPT, 'utf8'));
  const work = await countWork(phone, app);

  console.log('\nWork, and what has changed since it was noted');
  for (const [what, counts] of Object.entries(work)) {
    const shown = (of: keyof Work) => {
      const change = counts[of] - (before[what]?.[of] ?? 0);
      return change === 0 ? counts[of] : `${counts[of]} (${change > 0 ? '+' : ''}${change})`;
    };
    console.log(
      `  ${what}: ${shown('program')} kB of program, ${shown('calls')} calls, ${shown('drawn')} components drawn`,
    );
  }

  if (isKept) await writeFile(KEPT, `${JSON.stringify(work, undefined, 2)}\n`);
}

async function countWork(phone: BrowserContext, app: string): Promise<Record<string, Work>> {
  const page = await phone.newPage();
  await page.addInitScript(countDrawn);
  const work: Record<string, Work> = {};
  let last: Work = { program: 0, calls: 0, drawn: 0 };

  async function count(what: string, act: () => Promise<unknown>) {
    await act();
    await page.waitForTimeout(SETTLED_MS);
    const now = await readWork(page);
    const { program, calls, drawn } = last;
    work[what] = {
      program: now.program - program,
      calls: now.calls - calls,
      drawn: now.drawn - drawn,
    };
    last = now;
  }

  const press = (name: string) => page.getByText(name, { exact: true }).click();
  const shift = page.getByTestId(/^Schedule:Select/).first();
  await count('The start, signed in', async () => {
    await page.goto(app);
    await shift.waitFor();
  });
  await count('A screen scrolled by', async () => {
    await shift.hover();
    await page.mouse.wheel(0, 600);
  });
  await count('The search opened', () => page.getByTestId('Header:Search').click());
  await count('A letter typed', () => page.keyboard.press('d'));
  await count('The search closed', () => press('Cancel'));
  await count('The month opened', () => press('Month'));
  await count('The next month', () => page.getByRole('button', { name: 'Next month' }).click());
  await page.close();
  return work;
}

function readWork(page: Page): Promise<Work> {
  return page.evaluate(() => {
    const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const program = resources.filter(({ initiatorType }) => initiatorType === 'script');
    const bytes = program.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0);
    return {
      program: Math.round(bytes / 1000),
      calls: resources.filter(({ initiatorType }) => initiatorType === 'fetch').length,
      drawn: globalThis.componentsDrawn,
    };
  });
}

/** Runs in the page, before the app: React tells its developer tools of everything that it draws. */
function countDrawn() {
  type Fiber = { flags: number; child?: Fiber; sibling?: Fiber; alternate?: Fiber };
  const PERFORMED_WORK = 1;

  function countFrom(first: Fiber | undefined, isNew: boolean) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const before = isNew ? undefined : fiber.alternate;
      if (fiber.flags & PERFORMED_WORK) globalThis.componentsDrawn++;
      if (fiber.child !== before?.child) countFrom(fiber.child, !before);
    }
  }

  globalThis.componentsDrawn = 0;
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot: (_: number, { current }: { current: Fiber }) =>
        countFrom(current.child, !current.alternate),
    },
  });
}
