import { colors, HtmlOrTextRenderer, type, WebView } from '../../core/ui';
import { isPlain, messagePage } from './messagePage';

interface Props {
  html: string | null | undefined;
  /** What stands behind it. */
  ground?: string;
  /** How high such pages were when they were last drawn. */
  heights: Map<string, number>;
  label?: string;
}

/**
 * What somebody has written. Most of it is plain and drawn as text: a hundred pages, each with a browser of its own,
 * would bring a phone to a stand.
 */
export const Written = ({ html, ground = colors.background, heights, label = 'Message' }: Props) =>
  isPlain(html) ? (
    <HtmlOrTextRenderer isMessage content={html} style={type.body} />
  ) : (
    <WebView htmlContent={messagePage(html, ground)} heights={heights} accessibilityLabel={label} />
  );
