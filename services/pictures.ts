/** Drawn stand-ins for photos and logos: plain image addresses, without a session. */
import { crc32, deflateSync } from 'node:zlib';

import { Refusal, Reply } from './http/answer';
import { get, open, type Route } from './http/routes';

/**
 * Draws pictures from nothing but an id or a code: SVG text for portraits and logos, PNG bytes put
 * together by hand for signatures. The route takes kind and id out of the file name and passes the
 * id to the matching drawer, while photo writes the addresses that this route answers for persons.
 * Nothing is random or stored, so an id gives the same picture on each request.
 */
const SKIN = ['#f2d2b6', '#d9a47a', '#a8703f', '#7a4a28', '#e8bd98'];
const CLOTHES = ['#3f7f93', '#7b5ea7', '#b5654a', '#4e8a5b', '#5470b0', '#a6873a'];
const HAIR = ['#4a3728', '#20201f', '#b9b4ad', '#8a5a33', '#e6e1d8'];

const svg = (size: string, inner: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size}">${inner}</svg>`;

function portrait(id: number): string {
  // No step shares a factor with the length of its list, so successive ids run through all its
  // colours. For id 12, hair is 36 % 5 = 1, clothes 60 % 6 = 0 and skin 24 % 5 = 4.
  const pick = (from: string[], step: number) => from[(id * step) % from.length];
  // Even ids get long hair; it is drawn before the face so that it lies behind it.
  const long = id % 2 === 0 ? `<path d="M31 46q0-25 19-25t19 25v22H31z" fill="${pick(HAIR, 3)}"/>` : '';
  return svg(
    '100 100',
    `<rect width="100" height="100" fill="#dfe8ec"/>${long}
<path d="M14 100q3-31 36-31t36 31z" fill="${pick(CLOTHES, 5)}"/><path d="M42 58h16v15q-8 7-16 0z" fill="${pick(SKIN, 2)}"/>
<ellipse cx="50" cy="45" rx="16" ry="20" fill="${pick(SKIN, 2)}"/><path d="M33 43q0-22 17-22t17 22q-5-10-17-11-12 1-17 11z" fill="${pick(HAIR, 3)}"/>
<circle cx="44" cy="46" r="1.7"/><circle cx="56" cy="46" r="1.7"/>
<path d="M44 55q6 5 12 0" fill="none" stroke="#7c3f35" stroke-width="1.6" stroke-linecap="round"/>`,
  );
}

const logo = (code: string) =>
  svg(
    '240 80',
    `<rect width="240" height="80" rx="12" fill="#fff"/><path d="M20 42l22-20 22 20v20H20z" fill="#2f6f86"/>
<path d="M42 56c-12-8-10-17-4-17 3 0 4 3 4 3s1-3 4-3c6 0 8 9-4 17z" fill="#fff"/>
<text x="78" y="49" font-family="sans-serif" font-size="26" font-weight="600" fill="#24505f">${code}</text>`,
  );

const chunk = (type: string, data: Buffer) => {
  // The checksum covers type and data, while the length written below counts the data alone;
  // readers reject a chunk that mixes these up.
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
};

/** A person's signature as a PNG: dark waves on nothing. */
export function signaturePicture(id: number): Buffer {
  const [width, height] = [200, 80];
  // Each line begins with a byte that names no filter; each dot has a grey value and its opacity.
  const lines = Array.from({ length: height }, () => Buffer.alloc(1 + width * 2));
  for (let step = 0; step < 4000; step++) {
    const part = step / 4000;
    // The two waves reach at most 24 + 8 = 32 from the middle, so y stays within 8 to 72 and the
    // dot below it still has a row.
    const swing = Math.sin(part * (30 + (id % 7) * 4)) * 24 * (1 - part) + Math.sin(part * 9 + id) * 8;
    const [x, y] = [Math.round(12 + part * 170 + Math.cos(part * 40) * 5), Math.round(40 + swing)];
    for (const [column, row] of [
      [x, y],
      [x + 1, y],
      [x, y + 1],
    ])
      lines[row][2 + column * 2] = 255;
  }
  // Width and height each fill only the last byte of a four-byte field, so neither may exceed 255.
  // The 8 and 4 mean eight bits a sample, grey with opacity.
  const header = Buffer.from([0, 0, 0, width, 0, 0, 0, height, 8, 4, 0, 0, 0]);
  const parts = [
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(lines))),
    chunk('IEND', Buffer.alloc(0)),
  ];
  return Buffer.concat([Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'), ...parts]);
}

/** The address of a person's photo. */
export const photo = (origin: string, id: number) => `${origin}/main/pictures/person-${id}.svg`;

export const pictureRoutes: Route[] = [
  get('/main/pictures/:name', ({ param }) => {
    // Only letters, digits and underscores pass as the id, and a logo writes them into its SVG
    // unescaped. Any other name leaves kind undefined and ends in the 404.
    const [, kind, which] = /^(person|logo)-(\w+)\.svg$/.exec(param('name')) ?? [];
    if (!kind) throw new Refusal(404, 'there is no such picture');
    // A person's id that is no number, as in "person-abc.svg", is drawn as id 0.
    const drawn = kind === 'logo' ? logo(which) : portrait(Number(which) || 0);
    return new Reply(200, Buffer.from(drawn), { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
  }),
].map(open);
