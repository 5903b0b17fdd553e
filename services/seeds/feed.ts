/** What staff have posted about the days of the people they look after. */
import type { FeedComment, FeedImage } from '../../src/core/types/feed';
import { type Clock, HOUR, isoTime, later, standardTime } from '../clock';

export interface Post {
  id: number;
  createdBy: number;
  createdOn: string;
  address: string;
  postContent: string;
  tags: number[];
  images: FeedImage[];
  /**
   * Sets keep a person from counting twice. JSON.stringify turns a Set into an empty object, so
   * these have to be converted before a post is sent.
   */
  likedBy: Set<number>;
  hiddenFor: Set<number>;
  /**
   * Comments hold just the staffId; the name and picture of the writer are left out of the stored
   * form.
   */
  comments: Omit<FeedComment, 'postStaffName' | 'staffImagePath'>[];
  status: number;
}

/**
 * Draws a small landscape as SVG text. The bytes are SVG even though the keys below end in .jpg.
 */
const picture = (sky: string, ground: string) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 260"><rect width="400" height="260" fill="${sky}"/>
<circle cx="320" cy="60" r="28" fill="#ffe9a8"/><path d="M0 180q100-60 200-10t200-20v110H0z" fill="${ground}"/>
<path d="M70 190v-60m0 0c-30 0-34-50 0-60 34 10 30 60 0 60z" fill="#4c7a4e" stroke="#5a4632" stroke-width="8"/></svg>`,
  );

/**
 * A key here is "feed:" followed by the url of the post's image, so both must change together.
 */
export const feedFiles = () =>
  new Map<string, Buffer>([
    ['feed:images/garden.jpg', picture('#bfe0ee', '#7fae6c')],
    ['feed:images/evening.jpg', picture('#f0c6a0', '#8a7f5c')],
  ]);

export function posts(clock: Clock): Post[] {
  const ago = (hours: number) => isoTime(later(clock.now(), -hours * HOUR));
  // Without a key the post has no images. The sets and the comment list are new for each post, so
  // a like on one doesn't show on another.
  const post = (id: number, createdBy: number, hours: number, postContent: string, tags: number[], key?: string): Post => ({
    id, createdBy, postContent, tags,
    createdOn: ago(hours),
    address: 'Juniper Lane, Harborview',
    images: key ? [{ url: key, thumbnail: key, size: 200, type: 'jpg', sourceId: id }] : [],
    likedBy: new Set([15]),
    hiddenFor: new Set(),
    comments: [],
    status: 2,
  });
  // Unlike the post's own time, a comment's time goes through standardTime before it is formatted.
  const written = (id: number, staffId: number, hours: number, comment: string) => ({
    id, staffId, comment, createdOn: isoTime(standardTime(later(clock.now(), -hours * HOUR))),
  });
  const garden = post(801, 13, 2, 'First tomatoes of the year!', [12, 19], 'images/garden.jpg');
  garden.comments.push(written(901, 15, 1, 'They look *delicious*.'));
  const cards = post(802, 19, 20, 'Walt beat everybody at cards again.', [11]);
  // Twenty comments with ids 910 to 929, half an hour apart: the first 19.5 hours ago, the last
  // 10, all after the post itself at 20. Every third one, from the first, is by staff 12.
  cards.comments.push(
    ...Array.from({ length: 20 }, (_, index) =>
      written(910 + index, index % 3 ? 13 : 12, 19.5 - index / 2, `Round ${index + 1}: Walt again.`),
    ),
  );
  // Listed from newest to oldest: 2, 4, 6, 20 and 26 hours ago, then 30 older ones from 30 to 291
  // hours back.
  return [
    garden,
    { ...post(804, 16, 4, 'New van, new playlist.', []), status: 1 },
    { ...post(805, 12, 6, 'Grace and her sister, who does not want to be shown.', [12]), status: 3 },
    cards,
    { ...post(803, 12, 26, 'A quiet evening on the porch.', [12], 'images/evening.jpg'), address: '' },
    ...earlier.map((text, index) => post(810 + index, index % 2 ? 15 : 19, 30 + 9 * index, text, index % 4 ? [] : [11])),
  ];
}

/**
 * Both constants stand below the function that uses them, which works because posts runs only
 * after the module has loaded. "days" must stay above "earlier", which reads it at once: 5
 * beginnings times 6 places make 30 texts.
 */
const days = ['at the lake', 'in the kitchen', 'in the garden', 'at the farmers’ market', 'with the neighbours', 'at home'];
const earlier = ['A good morning', 'Music', 'New friends', 'Pancakes', 'A long walk'].flatMap((what) =>
  days.map((where) => `${what} ${where}.`),
);
