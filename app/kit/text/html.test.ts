import { Platform } from 'react-native';
import { readHtml } from './html';
import { sayRuns } from './htmlBlocks';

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
    'what stands beside each other, or in lines of its own',
    '<address>ED</address><figure><img src=a alt="Map"><figcaption>Go <mark>left</mark></figcaption></figure>',
    ['ED', 'Map', 'Go left'],
  ],
  [
    'digits above and below the line',
    '2<sup>1</sup>/<sub>2</sub> mg, 10<sup>-3</sup>, the 1<sup>st</sup>, 4131<sup>2</sup> or 4132',
    ['2¹/₂ mg, 10⁻³, the 1st, 4131² or 4132'],
  ],
  ['tags that are never closed', '<b>Bold<p>More', ['Bold', 'More']],
  ['nothing', '<p>  </p><hr>', []],
])('HTML as text: %s', (_, html, expected) => {
  expect(textOf(html)).toEqual(expected);
});

const row = (...cells: string[]) => `<tr>\n<td>${cells.join('</td>\n<td>')}</td>\n</tr>\n`;

test.each([
  ['a number is missing', row('ED', '', '4131'), ['ED | – | 4131']],
  [
    'cells hold lines',
    row('<p>ICU</p>', '<p>&nbsp;</p>', '<p>Call first:</p><p>4131<br>4132</p> '),
    ['ICU | – | Call first: 4131, 4132'],
  ],
  [
    'cells reach over others',
    '<tr><td>ED<td colspan=2>4131<tr><td rowspan=2>ICU<td>1<td>2<tr><td>3<td>4',
    ['ED | 4131 | 4131', 'ICU | 1 | 2', 'ICU | 3 | 4'],
  ],
  [
    'some only keep a distance',
    `<tr><td colspan=3>Call:${row('', 'ED', '')}${row('', 'or ICU', '')}`,
    ['Call:', 'ED', 'or ICU'],
  ],
  [
    'it lays out a page',
    row(
      'Logo',
      `<h2>Numbers</h2><ul><li>Desk<li>Ward</ul><table>${row('ED', '')}${row('ICU', '5')}`,
    ),
    ['Logo', 'Numbers', '• Desk', '• Ward', 'ED | –', 'ICU | 5'],
  ],
])('each value of a table stands in its place, also when %s', (_, rows, expected) => {
  const head = '<caption>Phones</caption><thead><tr><th>Ward<th>Day<th>Night</thead>';
  expect(textOf(`<table>${rows}</table>`)).toEqual(expected);
  expect(textOf(`<table>${head}</table><table>${rows}</table>`, true)).toEqual([
    'Phones',
    'Ward | Day | Night',
    ...expected,
  ]);
});

test('phones say under which heading a value stands', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const head = '<tr><th>Ward<th>Day<th>Night';
  const blocks = readHtml(`<p>Call</p><table>${head}${row('ED', '', '4131')}`);
  expect(blocks.map(({ runs }) => sayRuns(runs))).toEqual([
    undefined,
    'Ward, Day, Night',
    'ED, Day: blank, Night: 4131',
  ]);
});

test.each([
  ['<img src=a alt=" Map ">', 'See Map here'],
  ['<img src=a alt="">', 'See (Picture) here'],
  ['<img src=a alt="🚑">', 'See🚑here'],
  ['<img src=a alt=dot width=1 height=1>', 'Seehere'],
])('a picture is its words: %s', (picture, expected) => {
  expect(textOf(`See${picture}here`)).toEqual([expected]);
});

const MANY = 100_000;

test.each([
  ['scripts and styles', '<style>p{}</style><script>alert(1)</script>Hi'],
  ['a script that hides in a picture', '<svg onload=alert(1)><script>alert(1)</script></svg>Hi'],
  ['a script between tags that overlap', '<b><script>alert(1)</b></script></b>Hi'],
  ['frames and plug-ins', '<iframe src="//evil.example">in</iframe><object>in</object><embed>Hi'],
  ['pictures that tell who reads them', '<img src="//evil.example/maya" width=1 height=1>Hi'],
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

const SPANNING = '<td colspan=99 rowspan=99>x<tr>';

test.each([' ', '\n', '<b>', '<ul>', '<br>', '&', '<table><td>x', `<table>${SPANNING}`, SPANNING])(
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
  ['<mark>Now</mark> <kbd>F1</kbd> <time>7:00</time>, at <time>', ['Now F1 7:00, at <time>']],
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
