import { useEffect, useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { clearCookies } from '../network/cookies';
import type { ElementStyles, WebPageProps } from './webPageProps';

/** Both phones count from here until the answer begins to arrive. */
const PROGRESS_WHILE_WAITING = 0.11;

/** A page of the web inside the app, which forgets everything when it closes. */
export function WebPage({
  ref,
  address,
  headers,
  elementStyles,
  mayOpen,
  onMessage,
  onMove,
  onShow,
  onFail,
}: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  useEffect(function forgetCookies() {
    // Android has one store for the whole app, and would send them along with the app's own calls.
    if (Platform.OS !== 'android') return undefined;
    return () => void clearCookies().catch(() => {});
  }, []);

  const fail = () => onFail({ status: 'FETCH_ERROR' });
  return (
    <WebView
      incognito
      injectedJavaScript={elementStyles && toScript(elementStyles)}
      onContentProcessDidTerminate={fail}
      onError={fail}
      onHttpError={({ nativeEvent }) => onFail({ status: nativeEvent.statusCode })}
      onLoad={onShow}
      onLoadProgress={({ nativeEvent }) => {
        if (nativeEvent.progress > PROGRESS_WHILE_WAITING) onShow();
      }}
      onNavigationStateChange={({ url, canGoBack }) => onMove?.(url, canGoBack)}
      // Pages can post only where somebody listens.
      onMessage={onMessage && (({ nativeEvent: { data, url } }) => onMessage(data, url))}
      onRenderProcessGone={fail}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isTopFrame === false || url.startsWith('about:') || mayOpen(url)
      }
      // The library would else hand other addresses to the phone by itself, without asking.
      originWhitelist={EVERY_ADDRESS}
      ref={view}
      scalesPageToFit
      // Android would else lose links that ask for a window of their own.
      setSupportMultipleWindows={false}
      sharedCookiesEnabled={false}
      source={{ uri: address, headers }}
      thirdPartyCookiesEnabled={false}
    />
  );
}

/** Runs after every load, also of the pages that links lead to. Rules of the page may forbid a style sheet, but not this. */
const toScript = (styles: ElementStyles) => `
  for (const [id, style] of Object.entries(${JSON.stringify(styles)})) {
    for (const [name, value] of Object.entries(style)) {
      document.getElementById(id)?.style.setProperty(name, value, 'important');
    }
  }
  true;`;

const EVERY_ADDRESS = ['*'];
