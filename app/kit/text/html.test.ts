import { readHtml } from './html';

const textOf = (html: string, keepLineBreaks?: boolean) =>
  readHtml(html, keepLineBreaks).map(({ bullet, runs }) =>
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
  [
    'no scripts and styles',
    '<style>p{}</style><script>alert(1)</script>Hi<img src=x onerror=alert(1)>',
    ['Hi'],
  ],
  ['tags that are never closed', '<b>Bold<p>More', ['Bold', 'More']],
  ['nothing', '<p>  </p><hr>', []],
])('HTML as text: %s', (_, html, expected) => {
  expect(textOf(html)).toEqual(expected);
});

test.each([
  ['Ask the desk\r\nthen   call\n', ['Ask the desk\nthen call']],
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
