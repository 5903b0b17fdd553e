import { Parser } from 'htmlparser2';
import { escaped } from '../../markup';

/** What may stand in a page from others. Everything else goes; what a person could read in it stays. */
const kept = new Set(
  (
    'a abbr address article aside b bdi bdo big blockquote br caption center cite code col colgroup dd del details dfn ' +
    'div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark nav ol p pre q ' +
    's samp section small span strike strong sub summary sup table tbody td tfoot th thead time tr tt u ul var wbr'
  ).split(' '),
);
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
    onopentag(tag, attributes) {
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
    onclosetag(tag) {
      if (droppedWhole.has(tag)) dropped = Math.max(0, dropped - 1);
      else if (tag === 'style') inStyle = false;
      else if (dropped === 0 && kept.has(tag) && !endless.has(tag)) clean.body += `</${tag}>`;
    },
  });
  parser.end(html);
  return clean;
}
