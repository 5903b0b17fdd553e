import { useState } from 'react';
import { cleanHtml } from './cleanHtml';

/** The script in every page: it tells the view how high the page is, again when its pictures have come or it is turned. */
export const heightReport =
  '(function(){function tell(){var h=String(Math.max(document.body.scrollHeight,document.documentElement.scrollHeight));' +
  // Under another screen the page has no height; it gets one when it is seen again.
  'if(h==="0")return addEventListener("resize",tell,{once:true});' +
  'if(window.ReactNativeWebView)window.ReactNativeWebView.postMessage(h);else parent.postMessage(h,"*")}' +
  'setTimeout(tell,100);addEventListener("load",function(){setTimeout(tell,100)});' +
  // Only when the width changes: the view answers with a new height, and the page could grow for ever.
  'var w=innerWidth;addEventListener("resize",function(){if(innerWidth!==w){w=innerWidth;setTimeout(tell,100)}})})()';

/** The hash of the script above; a page that got another one past the cleaning still can't run it. */
const heightReportHash = 'sha256-7uKAcEb4zx1xSOoeCGMk6qnlxzv9fWoXZ9vYVDHDWGg=';

/** A script that a page can have besides. */
interface PageScript {
  code: string;
  hash: string;
}

/** For pages whose links the screen handles: a tapped one only tells its address. */
export const linkReport: PageScript = {
  code:
    '(function(){addEventListener("click",function(event){var link=event.target.closest&&event.target.closest("a[href]");' +
    'if(link){event.preventDefault();parent.postMessage("link "+link.getAttribute("href"),"*")}})})()',
  hash: 'sha256-jqpG9dHHlZf0/hshOMrKrIzw/z/WP1id2ENdnyBHbCg=',
};

/** For pages in which somebody writes: it tells when they begin, and with each change the text and its height. */
export const editReport: PageScript = {
  code:
    '(function(){function send(m){if(window.ReactNativeWebView)window.ReactNativeWebView.postMessage(m);else parent.postMessage(m,"*")}' +
    'var t=document.getElementById("text");t.addEventListener("focus",function(){send("focus")});' +
    't.addEventListener("input",function(){' +
    'send("text "+t.innerHTML);send(String(document.documentElement.scrollHeight))})})()',
  hash: 'sha256-mP5Ho/6GPLt/Q8zMN5vlsdO5lY3/az+aBoJkd1tBCP8=',
};

/** What stands behind a word in a message of the scripts above. Without the word it would be read as a height. */
const behind =
  (word: string) =>
  (message: unknown): string | undefined =>
    typeof message === 'string' && message.startsWith(word) ? message.slice(word.length) : undefined;
export const linkIn = behind('link ');
const textIn = behind('text ');

/** The text that was typed into a page, cleaned like any other. */
export function typedIn(message: unknown): string | undefined {
  const text = textIn(message);
  return text === undefined ? undefined : cleanHtml(text).body;
}

/** What a page says when somebody begins to write in it. */
export const BEGUN = 'focus';

interface PageSource {
  htmlContent?: string;
  /** Wins over `htmlContent`. */
  source?: { html: string };
  /** For pages in a list: how high each one was, so that it has its place at once when it is drawn again. */
  heights?: Map<string, number>;
}

export interface PageProps extends PageSource {
  /** Gets the address of a tapped link, which then opens nothing by itself. */
  onLink?: (address: string) => void;
  /** Makes the page one to write in, and gets its whole text after each change. */
  onEdit?: (html: string) => void;
  /** The keyboard has come for the page and may cover it. Browsers see to that themselves. */
  onKeyboard?: () => void;
}

/** A whole page to show, from text that others wrote. */
export function htmlPage({ htmlContent = '', source }: PageSource, head = '', script?: PageScript): string {
  const {
    styles,
    viewport = 'width=device-width, initial-scale=1',
    bodyAttributes,
    body,
  } = cleanHtml(source?.html ?? htmlContent);
  const policy = `default-src 'none'; img-src http: https: data:; style-src 'unsafe-inline'; script-src '${heightReportHash}'${script ? ` '${script.hash}'` : ''}`;
  const page =
    script === editReport
      ? `<div id="text" role="textbox" aria-multiline="true" contenteditable="true" style="min-height:200px;outline:none">${body}</div>`
      : body;
  return (
    `<!doctype html><html><head><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${policy}">` +
    `<meta name="viewport" content="${viewport.replace(/[^\w\s.,=-]/g, '')}">${head}<style>${styles}</style></head>` +
    `<body${bodyAttributes}>${page}<script>${heightReport}</script>${script ? `<script>${script.code}</script>` : ''}</body></html>`
  );
}

/** The page's height as last reported. What is no number changes nothing. */
export function usePageHeight({ htmlContent = '', heights }: PageSource): [number, (message: unknown) => void] {
  const [height, setHeight] = useState(() => heights?.get(htmlContent) ?? 10);
  const hear = (message: unknown) => {
    const reported = parseInt(String(message), 10);
    if (Number.isNaN(reported)) return;
    heights?.set(htmlContent, reported);
    setHeight(reported);
  };
  return [height, hear];
}
