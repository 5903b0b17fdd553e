/** How pages from others look where they don't say it themselves. What is wider than the screen is not cut off. */
const look =
  '<style>body{margin:0;font:16px/1.4 Arial,sans-serif;overflow-wrap:break-word;background:#fff;color:#020202}' +
  'h1{color:#000}img{max-width:100%;height:auto}table{display:block;overflow-x:auto}</style>';

export const withLook = (html?: string | null): string => `${look} ${html ?? ''} `;
