/** How pages from others look where they don't say it themselves. */
const look = '<style>body{margin:0;font:16px/1.4 Arial,sans-serif;background:#fff;color:#020202}h1{color:#000}</style>';

export const withLook = (html?: string | null): string => `${look} ${html ?? ''} `;
