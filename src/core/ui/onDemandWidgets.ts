/** Widgets that are loaded when first drawn. What two of these share stays out of the app's start only within one part. */
import { onDemand } from './onDemand';

export const HtmlOrTextRenderer = onDemand(async () => (await import('./html')).HtmlOrTextRenderer);
export const Richtextviewercomponent = onDemand(async () => (await import('./html')).Richtextviewercomponent);
export const WebView = onDemand(async () => (await import('./html')).WebView);
/** Gives what leaves of somebody's markup only what is harmless, and all of it closed. */
export const loadHtmlCleaner = async () => {
  const { cleanHtml } = await import('./html');
  return (html: string) => cleanHtml(html).body;
};

export const BodyMap = onDemand(async () => (await import('../drawing')).BodyMap);
export const SignaturePad = onDemand(async () => (await import('../drawing')).SignaturePad);

export const PdfPages = onDemand(async () => (await import('./media')).PdfPages);
export const Video = onDemand(async () => (await import('./media')).Video);
