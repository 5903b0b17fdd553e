import { Linking, useWindowDimensions } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as PlatformProps } from 'react-native-webview';
import { htmlPage, type PageSource, usePageHeight } from './htmlPage';

export interface WebViewProps extends Omit<PlatformProps, 'source'>, PageSource {
  /** Gets the address of a tapped link, which then opens nothing by itself. */
  onLink?: (address: string) => void;
}

const openOutside = (address: string) => {
  Linking.openURL(address).catch(() => console.log('No app for the link'));
};

/** A page given as text, as high as it is. Its links open outside the app unless the screen takes them. */
export function WebView({ htmlContent, source, style, onLink = openOutside, ...rest }: WebViewProps) {
  const { width } = useWindowDimensions();
  const [height, hear] = usePageHeight();
  return (
    <PlatformWebView
      originWhitelist={['*']}
      scrollEnabled={false}
      onShouldStartLoadWithRequest={({ url }) => {
        if (!/^(https?:|mailto:|tel:)/i.test(url)) return true;
        onLink(url);
        return false;
      }}
      {...rest}
      source={{ html: htmlPage({ htmlContent, source }) }}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
      style={[{ backgroundColor: 'transparent' }, style, { width, maxWidth: '100%', height }]}
    />
  );
}
