import { fontData } from './fontData';

const faces = Object.entries(fontData).map(
  ([name, data]) =>
    `@font-face{font-family:"${name}";src:url(data:font/woff2;base64,${data}) format("woff2")}`,
);

const style = document.createElement('style');
style.textContent = faces.join('');
document.head.append(style);
