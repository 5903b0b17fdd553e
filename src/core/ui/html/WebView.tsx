import { Linking, useWindowDimensions } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as PlatformProps } from 'react-native-webview';
import { editReport, htmlPage, type PageSource, typedIn, usePageHeight } from './htmlPage';

export interface WebViewProps extends Omit<PlatformProps, 'source'>, PageSource {
  /** Gets the address of a tapped link, which then opens nothing by itself. */
  onLink?: (address: string) => void;
  /** Makes the page one to write in, and gets its whole text after each change. */
  onEdit?: (html: string) => void;
}

const openOutside = (address: string) => {
  Linking.openURL(address).catch(() => console.log('No app for the link'));
};

/** A page given as text, as high as it is. Its links open outside the app unless the screen takes them. */
export function WebView({ htmlContent, source, heights, style, onLink = openOutside, onEdit, ...rest }: WebViewProps) {
  const { width } = useWindowDimensions();
  const [height, hear] = usePageHeight({ htmlContent, heights });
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
      source={{ html: htmlPage({ htmlContent, source }, '', onEdit && editReport) }}
      onMessage={({ nativeEvent: { data } }) => {
        const typed = typedIn(data);
        if (typed === undefined) hear(data);
        else onEdit?.(typed);
      }}
      style={[{ backgroundColor: 'transparent' }, style, { width, maxWidth: '100%', height }]}
    />
  );
}
