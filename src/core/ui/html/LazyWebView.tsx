import { lazy, Suspense } from 'react';
import type { WebViewProps } from './WebView';

const Page = lazy(async () => ({ default: (await import('./WebView')).WebView }));

/** The page view and its cleaner are loaded with the first page, not with the app. */
export const WebView = (props: WebViewProps) => (
  <Suspense fallback={null}>
    <Page {...props} />
  </Suspense>
);
