/** An answer that is more than "200 and this JSON". */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: unknown,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** Ends the handling of a request at once; the reason is there for whoever reads the failed answer. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    reason: string,
  ) {
    super(reason);
  }
}

export const page = (html: string) =>
  new Reply(200, Buffer.from(html), { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' });

export const redirect = (address: string) => new Reply(302, undefined, { Location: address });
