import { DozaraConfig } from 'app/foundation/config';
import { isLoginPage, isOfSite, isSameSite, privateAddress, siteAddress } from './siteAddress';

test.each([
  ['https://site.test/Mobile/Schedule?viewMode=1', true],
  ['https://identity.test/sign-in', true],
  ['http://site.test/Mobile/Schedule', false],
  ['https://site.test:8443/', false],
  ['https://site.test.evil.example/', false],
  ['https://site.test@evil.example/', false],
  ['https://evil.example/?https://site.test/', false],
  ['tel:+15550100', false],
  ['javascript:alert(1)', false],
])('%s stays in the app: %s', (address, isOwn) => {
  expect(isOfSite(address)).toBe(isOwn);
});

test.each([
  ['https://site.test/login?returnUrl=%2FDaily', true],
  ['https://identity.test/account/login', true],
  ['https://site.test/Daily/report?sort=login', false],
  ['https://site.test/Login', false],
  ['https://videos.example/login', false],
  ['about:blank', false],
  ['', false],
])('%s asks for a sign-in to the site: %s', (address, isLogin) => {
  expect(isLoginPage(address)).toBe(isLogin);
});

test.each([
  ['https://site.test/', 'TimeClock/Index', 'https://site.test/TimeClock/Index'],
  ['https://site.test', '.evil.example/', undefined],
  ['https://site.test', '@evil.example/', undefined],
  ['https://site.test', ':x/', undefined],
  ['http://site.test/', 'TimeClock', undefined],
])('on %s, %s is the page %s', (siteUrl, path, address) => {
  jest.replaceProperty(DozaraConfig, 'siteUrl', siteUrl);
  expect(siteAddress(path)).toBe(address);
});

test.each([
  ['https://credentials.test/north?tab=1', 'https://credentials.test/north?tab=1'],
  ['http://credentials.test/north', undefined],
  ['/Credentialing/north', undefined],
])('the company’s own page %s is opened as %s', (address, opened) => {
  expect(privateAddress(address)).toBe(opened);
});

test.each([
  ['https://credentials.test/upload', true],
  ['http://credentials.test/north', false],
  ['https://credentials.test.evil.example/north', false],
])('from there, %s stays in the app: %s', (target, isOwn) => {
  expect(isSameSite(target, 'https://credentials.test/north')).toBe(isOwn);
});

afterEach(() => jest.restoreAllMocks());
