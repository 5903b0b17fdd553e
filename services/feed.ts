/** The photo-post feed: posts, likes and comments. */
import type { FeedComment, FeedPost, StaffPopupInfo } from '../src/core/types/feed';
import { isoTime, standardTime } from './clock';
import { Refusal } from './http/answer';
import { type Check, id, list, loose, matching, nothing, number, oneOf, optional, record, text } from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import type { Post } from './seeds/feed';
import { approvesPosts } from './settings';
import type { State } from './state';

/**
 * The same number is used in stored posts, in the list's `status` and as one of the two decisions
 * of approve-deny, so these have to change together.
 */
const APPROVED = 2;

/**
 * A post or comment whose writer is not among the staff still gets a name, "Unknown Staff",
 * instead of failing the whole list.
 */
const nameOf = (state: State, staffId: number) => {
  const { firstName, lastName } = state.staff.find((one) => one.id === staffId) ?? {
    firstName: 'Unknown',
    lastName: 'Staff',
  };
  return `${firstName} ${lastName}`;
};

/**
 * Returns the stored post itself and not a copy, so what a route changes on it stays in the state.
 */
function find(state: State, postId: number): Post {
  const found = state.posts.find((one) => one.id === postId);
  if (!found) throw new Refusal(404, 'there is no such post');
  return found;
}

/**
 * Likes and hiding are kept as sets of login ids, which JSON cannot carry, so they are taken out
 * here and only counts and the caller's own like go out. With `likedBy` holding 3 and 7, user 7
 * sees `totalLikes` 2 and `isLikedByMe` true. Tags come in the order of `state.residents`, and an
 * id without a resident is left out.
 */
function asPost(
  { state, user, origin }: Call<unknown>,
  { likedBy, hiddenFor: _, comments, tags, ...rest }: Post,
): FeedPost {
  return {
    ...rest,
    createdByUserName: nameOf(state, rest.createdBy),
    imagePath: photo(origin, rest.createdBy),
    tags: state.residents
      .filter((one) => tags.includes(one.id))
      .map((one) => ({
        id: one.id,
        individualId: one.id,
        individualName: `${one.lastName} ${one.firstName}`,
        individualImage: one.hasPhoto ? photo(origin, one.id) : null,
      })),
    totalLikes: likedBy.size,
    totalComments: comments.length,
    isLikedByMe: likedBy.has(user.loginId),
  };
}

const asComment = ({ state, origin }: Call<unknown>, comment: Post['comments'][number]): FeedComment => ({
  ...comment,
  postStaffName: nameOf(state, comment.staffId),
  staffImagePath: photo(origin, comment.staffId),
});

/** Blanks count as words here. */
const written = matching(/[^]/, 'not empty');

/** The app's text for "no id" is an id that nobody has. */
const person: Check<number> = (value, name) => (value === 'NO-ID' ? -1 : id(value, name));

/**
 * "NO-ID" becomes -1, which is truthy, so the tag filter stays on and finds no post tagged with
 * it. An absent or null `tagIds` switches the filter off.
 */
const listBody = record({ take: number, skip: number, tagIds: loose(person), status: oneOf(1, 2, 3) });
/**
 * Here `status` is a text, while the list takes a number; `save` converts it. Tags come as one
 * text such as "12,15", or as an empty one.
 */
const saveBody = record({
  postId: optional(id),
  tags: matching(/^(\d+(,\d+)*)?$/, 'ids with commas between'),
  postContent: written,
  images: list(record({ url: text, size: number, type: text, thumbnail: text })),
  address: optional(text),
  longitude: optional(number),
  latitude: optional(number),
  status: oneOf('1', '2'),
});

function save({ state, user, body }: Call<ReturnType<typeof saveBody>>) {
  // A new id is drawn only when the request brings none. It is needed this early because the
  // images carry it as `sourceId`.
  const postId = body.postId ?? state.nextId();
  // What a new post and an edit have in common. Empty tags are handled apart because splitting an
  // empty text gives one empty part, which would become the id 0. Images without a url are
  // dropped, and only people who approve posts choose the status; for others it is `APPROVED`.
  const changes = {
    postContent: body.postContent,
    tags: body.tags ? body.tags.split(',').map(Number) : [],
    images: body.images.filter(({ url }) => url).map((one) => ({ ...one, sourceId: postId })),
    status: approvesPosts(user) ? Number(body.status) : APPROVED,
  };
  if (body.postId) {
    // Only the fields in `changes` are overwritten, so author, date, address, likes and comments
    // survive an edit. An unknown id ends in 404.
    Object.assign(find(state, postId), changes);
  } else {
    // Put in front because the list route does not sort: the order of the array is the order
    // people see.
    state.posts.unshift({
      ...changes,
      id: postId,
      createdBy: user.loginId,
      createdOn: isoTime(state.clock.now()),
      address: body.address ?? '',
      likedBy: new Set(),
      hiddenFor: new Set(),
      comments: [],
    });
  }
  return true;
}

/**
 * Every id except `postId` has to be 0, so this takes new comments on a post and nothing that
 * points at an existing comment. `record` wants the keys exactly as spelled here.
 */
const commentBody = record({
  commentId: oneOf(0),
  comment: written,
  sommentParentId: oneOf(0),
  replyParentId: oneOf(0),
  postId: id,
});

const posts = '/main/api/vellory/posts';
const comments = '/main/api/vellory/comments';

export const feedRoutes: Route[] = [
  post(`${posts}/list`, listBody, (call) => {
    const { take, skip, tagIds, status } = call.body;
    const { loginId } = call.user;
    // People follow their own posts on the common wall, whatever has been decided on them.
    const isOwn = (one: Post) => status === APPROVED && !tagIds && one.createdBy === loginId;
    // Paging comes after both filters, so `skip` 10 and `take` 5 give the 11th to 15th post this
    // person may see. An own post of status 1 is included when status 2 is asked for without a
    // tag.
    return call.state.posts
      .filter((one) => (one.status === status || isOwn(one)) && !one.hiddenFor.has(loginId))
      .filter((one) => !tagIds || one.tags.includes(tagIds))
      .slice(skip, skip + take)
      .map((one) => asPost(call, one));
  }),
  post(`${posts}/save`, saveBody, save),
  get(`${posts}/details/:post`, (call): FeedPost[] => [asPost(call, find(call.state, call.id('post')))]),
  get(`${posts}/counts/:post`, ({ state, id: idOf }) => ({ totalComments: find(state, idOf('post')).comments.length })),
  post(`${posts}/approve-deny/:post/:decision`, nothing, ({ state, id: idOf }) => {
    // The post is looked up before the decision is checked, so an unknown post gives 404 even with
    // a bad decision. `idOf` gives a number, which `oneOf` needs because it compares strictly.
    find(state, idOf('post')).status = oneOf(2, 3)(idOf('decision'), 'the decision');
    return true;
  }),
  get(`${posts}/hide/:post`, ({ state, user, id: idOf }) => {
    // Hides the post for this person alone; hiding it twice changes nothing, as the ids are a set.
    find(state, idOf('post')).hiddenFor.add(user.loginId);
    return true;
  }),
  del(`${posts}/delete/:post`, ({ state, id: idOf }) => {
    // Looked up first so that an unknown id is a 404; filtering alone would answer true. The
    // comments go with the post.
    const found = find(state, idOf('post'));
    state.posts = state.posts.filter((one) => one !== found);
    return true;
  }),
  post('/main/api/vellory/likes/save', record({ postId: id, likeType: oneOf(1) }), ({ state, user, body }) => {
    // A second like by the same person adds nothing to the set. Taking back a like answers false
    // if there was none.
    find(state, body.postId).likedBy.add(user.loginId);
    return true;
  }),
  del('/main/api/vellory/likes/delete/:post', ({ state, user, id: idOf }) =>
    find(state, idOf('post')).likedBy.delete(user.loginId),
  ),
  // The newest comments come first, so that a page can be laid above the ones already shown.
  post(`${comments}/list`, record({ take: number, skip: number, postId: id }), (call) =>
    find(call.state, call.body.postId)
      .comments.toReversed()
      .slice(call.body.skip, call.body.skip + call.body.take)
      .map((one) => asComment(call, one)),
  ),
  post(`${comments}/save`, commentBody, (call) => {
    const { state, user, body } = call;
    // The time goes through `standardTime`, unlike that of a post, which takes the clock as it is.
    const saved = {
      id: state.nextId(),
      staffId: user.loginId,
      comment: body.comment,
      createdOn: isoTime(standardTime(state.clock.now())),
    };
    // Added at the end, which the comment list relies on when it reverses the array to show the
    // newest first.
    find(state, body.postId).comments.push(saved);
    return [asComment(call, saved)];
  }),
  del(`${comments}/delete/:comment`, ({ state, id: idOf }) => {
    // The request names only the comment, so all posts are searched for the one that holds it.
    const found = state.posts.find((one) => one.comments.some((comment) => comment.id === idOf('comment')));
    if (!found) throw new Refusal(404, 'there is no such comment');
    found.comments = found.comments.filter((comment) => comment.id !== idOf('comment'));
    return true;
  }),
  get('/main/api/vellory/staff/profile-by-id/:staff', ({ state, origin, id: idOf }): StaffPopupInfo => {
    const staff = state.staff.find((one) => one.id === idOf('staff'));
    if (!staff) throw new Refusal(404, 'there is no such staff member');
    const { id: loginId, firstName, lastName, cellPhone, jobTitle } = staff;
    const email = `${firstName}.${lastName}@example.org`.toLowerCase();
    return { loginId, firstName, lastName, cellPhone, email, designation: jobTitle, imagePath: photo(origin, loginId) };
  }),
];
