import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { runInContext } from 'node:vm';
import { getConfig } from 'expo/config';
import { ROOT } from '../scripts/packages.mjs';
import { settingsForStandIn } from '../scripts/standIn.mjs';
import { findBundle } from './bundle.ts';
import { createEngine, ZONES } from './native/engine.ts';
import { createExpo } from './native/expoModules.ts';
import { createNativeModules, type Platform } from './native/nativeModules.ts';
import { stub } from './native/stub.ts';
import { createWebSockets } from './native/webSockets.ts';
import { createScreen, type Look } from './screen/screen.ts';

/** For the phone and the service alike: the hospital's shifts depend on the day. */
export const NOW = '2026-06-10T09:00:00-04:00';

export const LOOKS: Record<Platform, Look> = {
  android: {
    size: { width: 390, height: 844 },
    insets: { top: 24, right: 0, bottom: 24, left: 0 },
  },
  ios: { size: { width: 390, height: 844 }, insets: { top: 47, right: 0, bottom: 34, left: 0 } },
};

type Callable = Record<string, (...details: unknown[]) => void>;

export type Phone = ReturnType<typeof startPhone>;

type Unwanted = { response?: { isUnwanted?: boolean } } | undefined;

/** Starts the app's bundle as a phone would, on stand-ins for all that is native. */
export function startPhone(platform: Platform, serviceUrl: string, look = LOOKS[platform]) {
  const faults: string[] = [];
  const spoken: string[] = [];
  const callables: Record<string, () => Callable> = {};
  const screen = createScreen(platform, look);
  const browser: { url?: string; finish?: (result: object) => void } = {};

  process.on('uncaughtException', (error) => faults.push(String(error.stack)));
  process.on('unhandledRejection', (reason) => {
    // The answer to somebody who has signed out: the app reports none of these either.
    if ((reason as Unwanted)?.response?.isUnwanted) return;
    faults.push(`Unhandled: ${(reason as Error)?.stack ?? reason}`);
  });

  Object.assign(process.env, { TZ: ZONES.engine }, settingsForStandIn(serviceUrl));
  const { exp } = getConfig(ROOT, { skipSDKVersionRequirement: true });
  const listeners = {
    tellFault: (fault: string) => void faults.push(fault),
    speak: (words: string) => void spoken.push(words),
  };
  const tell = (event: string, details: unknown) =>
    callables.RCTDeviceEventEmitter?.().emit?.(event, details);
  const findModule = createNativeModules(platform, listeners, {
    ...screen.modules,
    WebSocketModule: createWebSockets(tell),
  });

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

  callables.AppRegistry?.().runApplication?.('main', {
    rootTag: 11,
    initialProps: {},
    fabric: true,
    concurrentRoot: true,
  });

  return { platform, faults, spoken, screen, browser, tell };
}
