import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { runInContext } from 'node:vm';
import { getConfig } from 'expo/config';
import { ROOT } from '../scripts/packages.mjs';
import { settingsForStandIn } from '../scripts/standIn.mjs';
import { findBundle } from './bundle.ts';
import { createEngine } from './engine.ts';
import { createExpo } from './expoModules.ts';
import { createNativeModules, type Platform } from './nativeModules.ts';
import { createScreen } from './screen.ts';
import { stub } from './stub.ts';

/** For the phone and the service alike: the hospital's shifts depend on the day. */
export const NOW = '2026-06-10T09:00:00-04:00';

type Callable = Record<string, (...details: unknown[]) => void>;

export type Phone = ReturnType<typeof startPhone>;

/** Starts the app's bundle as a phone would, on stand-ins for all that is native. */
export function startPhone(platform: Platform, serviceUrl: string) {
  const faults: string[] = [];
  const callables: Record<string, () => Callable> = {};
  const screen = createScreen();
  const browser: { url?: string; finish?: (result: object) => void } = {};

  process.on('uncaughtException', (error) => faults.push(String(error.stack)));
  process.on('unhandledRejection', (reason) =>
    faults.push(`Unhandled: ${(reason as Error)?.stack ?? reason}`),
  );

  Object.assign(process.env, { TZ: 'America/New_York' }, settingsForStandIn(serviceUrl));
  const { exp } = getConfig(ROOT, { skipSDKVersionRequirement: true });
  const findModule = createNativeModules(platform, (fault) => faults.push(fault));

  const engine = Object.assign(createEngine(Date.parse(NOW)), {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, find: () => Callable) => (callables[name] = find),
    __turboModuleProxy: findModule,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => findModule(String(name)) }),
    __nativeComponentRegistry__hasComponent: () => true,
    __workletsModuleProxy: stub({}),
    __reanimatedModuleProxy: stub({}),
    _REANIMATED_VERSION_CPP: '4.7.1',
    nativeFabricUIManager: screen.manager,
    nativeLoggingHook() {},
    expo: createExpo(platform, exp, (url) => {
      browser.url = url;
      if (platform === 'android') return Promise.resolve({ type: 'opened' });
      return new Promise((resolve) => (browser.finish = resolve));
    }),
  });
  const bundle = findBundle(platform);
  runInContext(readFileSync(bundle, 'utf8'), engine, { filename: basename(bundle) });

  const tell = (event: string, details: unknown) =>
    callables.RCTDeviceEventEmitter?.().emit?.(event, details);
  callables.AppRegistry?.().runApplication?.('main', {
    rootTag: 11,
    initialProps: {},
    fabric: true,
    concurrentRoot: true,
  });

  return { faults, screen, browser, tell };
}
