import { Linking, useWindowDimensions } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as PlatformProps } from 'react-native-webview';
import { htmlPage, type PageSource, usePageHeight } from './htmlPage';

export interface WebViewProps extends Omit<PlatformProps, 'source'>, PageSource {}

/** A page given as text, as high as it is. Its links open outside the app. */
export function WebView({ htmlContent, source, style, ...rest }: WebViewProps) {
  const { width } = useWindowDimensions();
  const [height, hear] = usePageHeight();
  return (
    <PlatformWebView
      originWhitelist={['*']}
      scrollEnabled={false}
      onShouldStartLoadWithRequest={({ url }) => {
        if (!/^(https?:|mailto:|tel:)/i.test(url)) return true;
        Linking.openURL(url).catch(() => console.log('No app for the link'));
        return false;
      }}
      {...rest}
      source={{ html: htmlPage({ htmlContent, source }) }}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
      style={[{ backgroundColor: 'transparent' }, style, { width, maxWidth: '100%', height }]}
    />
  );
}
