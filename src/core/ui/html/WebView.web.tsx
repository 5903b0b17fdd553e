import { useEffect, useRef } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { editReport, htmlPage, linkIn, linkReport, type PageProps, typedIn, usePageHeight } from './htmlPage';

export interface WebViewProps extends PageProps {
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** The page in a frame without the app's origin: it reaches neither the session nor the app's page. */
export function WebView({
  htmlContent,
  source,
  heights,
  style,
  accessibilityLabel = 'Page',
  onLink,
  onEdit,
}: WebViewProps) {
  const { width } = useWindowDimensions();
  const [height, hear] = usePageHeight({ htmlContent, heights });
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow) return;
      const address = linkIn(event.data);
      const typed = typedIn(event.data);
      if (address) onLink?.(address);
      else if (typed !== undefined) onEdit?.(typed);
      else hear(event.data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  });
  return (
    <View style={[{ backgroundColor: 'transparent' }, style, { width, maxWidth: '100%', height }]}>
      <iframe
        ref={frame}
        title={accessibilityLabel}
        sandbox="allow-scripts allow-popups allow-popups-to-escape-sandbox"
        srcDoc={htmlPage({ htmlContent, source }, '<base target="_blank">', onEdit ? editReport : onLink && linkReport)}
        scrolling="no"
        style={{ width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}
