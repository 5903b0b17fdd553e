/** What a failed request of `request` rejects with. `response` is missing when no answer came. */
export class RequestFailure extends Error {
  constructor(
    message: string,
    readonly response?: { status: number; statusText: string; data: unknown; stale: boolean },
    /** The device was offline. */
    readonly isUnsent = false,
  ) {
    super(message);
    this.name = 'RequestFailure';
  }
}

/** The status with which the server refused; nothing when no answer came. */
export const statusOf = (error: unknown): number | undefined =>
  error instanceof RequestFailure ? error.response?.status : undefined;
