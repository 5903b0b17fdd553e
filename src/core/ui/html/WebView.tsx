import { useEffect, useRef } from 'react';
import { Keyboard, Linking, Platform, TextInput, useWindowDimensions } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as PlatformProps } from 'react-native-webview';
import { BEGUN, editReport, htmlPage, type PageProps, typedIn, usePageHeight } from './htmlPage';

export interface WebViewProps extends Omit<PlatformProps, 'source'>, PageProps {}

const openOutside = (address: string) => {
  Linking.openURL(address).catch(() => console.log('No app for the link'));
};

const isIPhone = Platform.OS === 'ios';

/** A long press on a picture would offer "Save to Photos", which ends an app that may not write there. */
const NO_PICTURE_MENU = '<style>img{-webkit-touch-callout:none!important}</style>';

/** Of a page that is written in: it has room above a keyboard, and scrolls by itself to the cursor. */
const WRITTEN_HEIGHT = 250;

/** Tells when the keyboard comes for the page, and not for one of the app's own inputs. */
function useKeyboard(onKeyboard: (() => void) | undefined) {
  useEffect(() => {
    if (!onKeyboard) return;
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      if (!TextInput.State.currentlyFocusedInput()) onKeyboard();
    });
    return () => listener.remove();
  }, [onKeyboard]);
}

/** A page given as text, as high as it is. Its links open outside the app unless the screen takes them. */
export function WebView(props: WebViewProps) {
  const { htmlContent, source, heights, style, onLink = openOutside, onEdit, onKeyboard, ...rest } = props;
  const { width } = useWindowDimensions();
  const [height, hear] = usePageHeight({ htmlContent, heights });
  const page = useRef<PlatformWebView>(null);
  useKeyboard(onKeyboard);
  return (
    <PlatformWebView
      originWhitelist={['*']}
      scrollEnabled={Boolean(onEdit)}
      nestedScrollEnabled={Boolean(onEdit)}
      onShouldStartLoadWithRequest={({ url }) => {
        if (!/^(https?:|mailto:|tel:)/i.test(url)) return true;
        onLink(url);
        return false;
      }}
      {...rest}
      ref={page}
      // Pictures of residents don't stay on a shared phone. Android keeps them whatever it is told, until they are cleared.
      incognito={isIPhone}
      onLoadEnd={() => {
        if (!isIPhone) page.current?.clearCache(true);
      }}
      source={{ html: htmlPage({ htmlContent, source }, NO_PICTURE_MENU, onEdit && editReport) }}
      onMessage={({ nativeEvent: { data } }) => {
        const typed = typedIn(data);
        if (typed !== undefined) onEdit?.(typed);
        else if (data !== BEGUN) hear(data);
        // It was there already, for another input.
        else if (Keyboard.isVisible()) onKeyboard?.();
      }}
      style={[
        { backgroundColor: 'transparent' },
        style,
        { width, maxWidth: '100%', height: onEdit ? WRITTEN_HEIGHT : height },
      ]}
    />
  );
}
