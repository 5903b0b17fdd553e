/** Widgets that are loaded when first drawn. */
import { onDemand } from './onDemand';

export const WebView = onDemand(async () => (await import('./html/WebView')).WebView);
export const SignaturePad = onDemand(async () => (await import('./fields/SignaturePad')).SignaturePad);
export const HtmlOrTextRenderer = onDemand(async () => (await import('./html/RichText')).HtmlOrTextRenderer);
export const Richtextviewercomponent = onDemand(async () => (await import('./html/RichText')).Richtextviewercomponent);
