import { Parser } from 'htmlparser2';
import { escaped } from '../../markup';

/** Each begins a line of its own. */
const blocks = (
  'address article aside blockquote caption center dd details div dl dt figcaption figure footer h1 h2 h3 h4 h5 h6 ' +
  'header hr li main nav ol p pre section summary table tbody tfoot thead tr ul'
).split(' ');
export const isBlock = (tag: string): boolean => blocks.includes(tag);

/** What may stand in a page from others. Everything else goes; what a person could read in it stays. */
const kept = new Set([
  ...blocks,
  ...(
    'a abbr b bdi bdo big br cite code col colgroup del dfn em font i img ins kbd mark q s samp small span strike ' +
    'strong sub sup td th time tt u var wbr'
  ).split(' '),
]);
/** They go, but what stands in them stays a block: "1" and "0.5 ml" must not read "10.5 ml". */
const asDiv = new Set(['form', 'fieldset', 'legend']);
const nameOf = (tag: string) => (asDiv.has(tag) ? 'div' : tag);
const droppedWhole = new Set(
  'script noscript template iframe frame frameset object embed applet svg math title textarea select audio video canvas'.split(
    ' ',
  ),
);
const endless = new Set(['br', 'hr', 'img', 'col', 'wbr']);

const keptAttributes = new Set(
  (
    'align alt bgcolor border cellpadding cellspacing class color colspan dir face height id lang nowrap open reversed ' +
    'rowspan scope size span start style title type valign width'
  ).split(' '),
);

const addresses: Record<string, { attribute: string; allowed: RegExp } | undefined> = {
  a: { attribute: 'href', allowed: /^(https?:|mailto:|tel:)/i },
  img: { attribute: 'src', allowed: /^(https?:|data:image\/)/i },
};

function writeAttributes(tag: string, attributes: Record<string, string>): string {
  const address = addresses[tag];
  return Object.entries(attributes)
    .filter(([name, value]) =>
      name === address?.attribute ? address.allowed.test(value.trim()) : keptAttributes.has(name),
    )
    .map(([name, value]) => ` ${name}="${escaped(value.trim(), '&<>"')}"`)
    .join('');
}

interface CleanHtml {
  /** The page's style elements. */
  styles: string;
  viewport?: string;
  bodyAttributes: string;
  body: string;
}

/** Takes a page or a piece of one apart and writes down only what is known to be harmless. */
export function cleanHtml(html: string): CleanHtml {
  const clean: CleanHtml = { styles: '', bodyAttributes: '', body: '' };
  let inStyle = false;
  let dropped = 0;
  const parser = new Parser({
    onopentag(name, attributes) {
      const tag = nameOf(name);
      if (droppedWhole.has(tag)) dropped += 1;
      if (dropped > 0) return;
      if (tag === 'style') inStyle = true;
      else if (tag === 'meta' && attributes.name?.toLowerCase() === 'viewport') clean.viewport = attributes.content;
      else if (tag === 'body') clean.bodyAttributes = writeAttributes(tag, attributes);
      else if (kept.has(tag)) clean.body += `<${tag}${writeAttributes(tag, attributes)}>`;
    },
    ontext(text) {
      if (dropped > 0) return;
      // No style needs a "<", and what is left of two of them could end the element.
      if (inStyle) clean.styles += text.replace(/</g, '');
      else clean.body += escaped(text, '&<>');
    },
    onclosetag(name) {
      const tag = nameOf(name);
      if (droppedWhole.has(tag)) dropped = Math.max(0, dropped - 1);
      else if (tag === 'style') inStyle = false;
      else if (dropped === 0 && kept.has(tag) && !endless.has(tag)) clean.body += `</${tag}>`;
    },
  });
  parser.end(html);
  return clean;
}
