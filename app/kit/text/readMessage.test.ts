import { readMessage } from './readMessage';

const textOf = (html: string) =>
  readMessage(html)
    .map(({ text }) => text)
    .join('');

test.each([
  ['K<3.5 & Hb<Hct, a<b, <3', 'K<3.5 & Hb<Hct, a<b, <3'],
  ['In <a few hours>, if a<b and c>d', 'In <a few hours>, if a<b and c>d'],
  ['Press <Select>, then set 5 ml/h, not 50', 'Press <Select>, then set 5 ml/h, not 50'],
  ['<b>Tube</b> <A> & <B>, <link> <!-- now', 'Tube <A> & <B>, <link> <!-- now'],
  ['Call if <HR> over 120, in <H2><br>or <P>', 'Call if <HR> over 120, in <H2>\nor <P>'],
  ['Set <Select = 5>, <Input rate=5>, not 50', 'Set <Select = 5>, <Input rate=5>, not 50'],
  ['<?xml or <!doctype x, see Ann', '<?xml or <!doctype x, see Ann'],
  ['<a href="//x.org">Tube is out, call', 'Tube is out, call'],
  ['<div>One<!-- no --><p>two<select>no</select>', 'One\ntwo'],
  ['Tom &amp; Ann: K &lt; 3', 'Tom & Ann: K < 3'],
  ['RT&LT wrist, J&GT tube, AP&lat; ICU&notify', 'RT&LT wrist, J&GT tube, AP&lat; ICU&notify'],
  ['Ren&eacute;&rsquo;s &#8804; 5&nbsp;&micro;g &beta;', 'René’s ≤ 5\u00a0µg β'],
  [
    '5x10<sup>-3</sup> g, 2<SUP> 10</SUP>, SpO<sub>2</sub>, 1<sup>st</sup>',
    '5x10⁻³ g, 2¹⁰, SpO₂, 1st',
  ],
  ['As  typed\n\nhere ', 'As  typed\n\nhere '],
  ['One<br>two<br/><b>three</b>', 'One\ntwo\nthree'],
  ['<p>Bring</p><ul><li>Shoes</li><li>Badge</li></ul>', 'Bring\n• Shoes\n• Badge'],
  ['<Text>Hi</Text>', 'Hi'],
  ['<p class="x" hidden>Hi<br />you</p >', 'Hi\nyou'],
  [
    'Hi<script>alert(1)</script><img src=x onerror=alert(1)><iframe src="//x">in</iframe>',
    'Hi (Picture)',
  ],
])('%j reads %j', (html, text) => {
  expect(textOf(html)).toBe(text);
});

test.each([
  ['See https://a.example/x?b=1&copy=2', 'https://a.example/x?b=1&copy=2', undefined],
  ['See https://a.example/x?b=1&amp;c=(2).', 'https://a.example/x?b=1&c=(2)', undefined],
  ['(http://a.example)', 'http://a.example', undefined],
  ['wards.example.org/icu, please', 'wards.example.org/icu', 'https://wards.example.org/icu'],
  ['<a href="https://a.example">the <b>list</b></a>', 'the ', 'https://a.example'],
  ['<a href="javascript:alert(1)">x</a>', undefined, undefined],
  ['<a href="tel:911">x</a>', undefined, undefined],
  ['ada@north.example.org and at.bed 4', undefined, undefined],
  ['www.a.example"onclick="x', 'www.a.example', 'https://www.a.example'],
])('the link in %j is %j', (html, text, link = text) => {
  const found = readMessage(html).find((run) => run.link);
  expect([found?.text, found?.link]).toEqual([text, link]);
});

test.each([
  '<',
  '<a>',
  '</a>',
  '<!--',
  '<a',
  '<a ',
  '<a =',
  'a.',
  'www.',
  '(',
  'https://a)',
  '&',
  'a-',
])('a text with no end of %j is read at once', (part) => {
  const start = process.cpuUsage();
  readMessage(part.repeat(50_000));
  expect(process.cpuUsage(start).user).toBeLessThan(4_000_000);
});
