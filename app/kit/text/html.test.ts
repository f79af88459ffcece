import { readHtml } from './html';

const textOf = (html: string, mayBeTyped?: boolean) =>
  readHtml(html, mayBeTyped).map(({ bullet, runs }) =>
    [bullet, runs.map(({ text }) => text).join('')].filter(Boolean).join(' '),
  );

test.each([
  ['paragraphs and lines', '<p>One<br>two</p>\n<p> three </p>', ['One\ntwo', 'three ']],
  ['text alone', 'Call   the\n desk &amp; wait', ['Call the desk & wait']],
  [
    'lists',
    '<ol><li>Eat<ul><li>Soup</li></ul></li><li>Sleep</li></ol>',
    ['1. Eat', '• Soup', '2. Sleep'],
  ],
  [
    'tables',
    '<table><tr><th>Ward</th><td>4</td></tr><tr><td>ICU</td><td>5</td></tr></table>',
    ['Ward 4', 'ICU 5'],
  ],
  ['tags that are never closed', '<b>Bold<p>More', ['Bold', 'More']],
  ['nothing', '<p>  </p><hr>', []],
])('HTML as text: %s', (_, html, expected) => {
  expect(textOf(html)).toEqual(expected);
});

const MANY = 100_000;

test.each([
  ['scripts and styles', '<style>p{}</style><script>alert(1)</script>Hi'],
  ['a script that hides in a picture', '<svg onload=alert(1)><script>alert(1)</script></svg>Hi'],
  ['a script between tags that overlap', '<b><script>alert(1)</b></script></b>Hi'],
  ['frames and plug-ins', '<iframe src="//evil.example">in</iframe><object>in</object><embed>Hi'],
  ['pictures that tell who reads them', '<img src="//evil.example/maya.png" onerror=alert(1)>Hi'],
  ['what attributes do', '<p style="position:fixed" onclick=alert(1) id=root>Hi</p>'],
  [
    'fields for a password',
    '<form action="//evil.example">Hi<input name=pin><textarea>PIN</textarea>',
  ],
  ['another page', '<base href="//evil.example"><meta http-equiv=refresh content="0;url=x">Hi'],
])('nothing comes of %s', (_, html) => {
  expect(readHtml(html)).toEqual([{ isHeading: false, depth: 0, runs: [{ text: 'Hi' }] }]);
});

test('a script that is written as text is text', () => {
  expect(textOf('&lt;script&gt;alert(1)&lt;/script&gt;')).toEqual(['<script>alert(1)</script>']);
});

test.each([' ', '\n', '<b>', '<ul>', '<br>', '&'])(
  'a text with no end of %j is read at once',
  (part) => {
    // Of the processor's time: on a busy machine the clock runs on without it.
    const start = process.cpuUsage();
    readHtml(`Hi${part.repeat(MANY)}you`, true);
    expect(process.cpuUsage(start).user).toBeLessThan(4_000_000);
  },
);

test.each([
  ['Ask the desk\r\nthen   call\n', ['Ask the desk\nthen call']],
  ['<!DOCTYPE html><p>Call if K<3 & a<b, RT&LT</p>', ['Call if K<3 & a<b, RT&LT']],
  [
    '\n<p>\n  One <b\nid="x">two</b>\n  three</p>\n<ul>\n<li>Four</li>\n</ul>',
    ['One two\nthree', '• Four'],
  ],
])('lines of a text that may be plain: %j', (html, expected) => {
  expect(textOf(html, true)).toEqual(expected);
});

test.each([
  ['https://example.org/a?b=1&c', true],
  ['mailto:desk@example.org', true],
  ['tel:+15550142', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['java&Tab;script:alert(1)', false],
  ['&#106;avascript:alert(1)', false],
  ['//evil.example', false],
  ['otherapp://open', false],
  ['data:text/html,hi', false],
])('a link to %s is a link: %s', (address, isLink) => {
  const [block] = readHtml(`<p>See <a href="${address}"><b>this</b></a> page</p>`);
  expect(block?.runs.map(({ link }) => link)).toEqual([
    undefined,
    isLink ? address : undefined,
    undefined,
  ]);
});
