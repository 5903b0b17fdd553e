/** Names and photos for what people have written. The board knows only their ids. */
import type { StaffShort } from '../core/types/people';
import { staffIdOf } from './recipients';
import type { ThreadDetail, ThreadReply } from './types';

/** The staff directory by id. */
export type Directory = ReadonlyMap<string, StaffShort>;

export const directoryOf = (staff: readonly StaffShort[]): Directory =>
  new Map(staff.map((one) => [String(one.id), one]));

/** Whoever has left the directory stays without a name. */
export function withPoster<Written extends ThreadReply>(written: Written, directory: Directory | undefined): Written {
  const poster = directory?.get(String(Number(staffIdOf(written.PostedBy))));
  return poster ? { ...written, Name: poster.text, info: { ...written.info, ImagePath: poster.imagePath } } : written;
}

export const withPosters = ({ thread, comments }: ThreadDetail, directory: Directory | undefined): ThreadDetail => ({
  thread: withPoster(thread, directory),
  comments: comments?.map((message) => ({
    ...withPoster(message, directory),
    CommentReplies: message.CommentReplies?.map((reply) => withPoster(reply, directory)),
  })),
});
