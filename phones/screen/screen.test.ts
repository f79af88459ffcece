import assert from 'node:assert/strict';
import { test } from 'node:test';
import { LOOKS } from '../phone.ts';
import { createScreen } from './screen.ts';
import type { View } from './views.ts';

test('how far a list is scrolled moves its rows on the screen, but not within the list', () => {
  const { manager, ...screen } = createScreen('ios', LOOKS.ios);
  let tag = 0;
  const view = (type: string, props: View['props'], ...children: View[]): View => ({
    ...manager.createNode(++tag, type, 1, props, {} as View['owner']),
    children,
  });
  const row = view('RCTView', { height: 50, marginTop: 1000 });
  const content = view('RCTScrollContentView', {}, row);
  const list = view('RCTScrollView', { height: 400, contentOffset: { x: 0, y: 900 } }, content);
  manager.completeRoot(1, [list]);

  assert.equal(screen.inWindow(row).y, 100);
  const refuse = () => assert.fail();
  manager.measureLayout(row, list, refuse, (_x, y) => assert.equal(y, 1000));
});
