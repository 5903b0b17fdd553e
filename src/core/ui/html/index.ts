/** Everything that reads markup, as one part: its parser would otherwise be loaded with the app. */
export { HtmlOrTextRenderer, Richtextviewercomponent } from './RichText';
export { cleanHtml } from './cleanHtml';
export { WebView } from './WebView';
