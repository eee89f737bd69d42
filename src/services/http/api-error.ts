/** The failure of a call to a server. */
export class ApiError extends Error {
  override name = "ApiError";

  constructor(
    /** The status of the failed reply; 0 when none came in time. */
    readonly status: number,
    /** For whoever looks for the fault. */
    message: string,
    /** What a user can be told of it; "" when the screen has to find words of its own. */
    readonly words = message,
  ) {
    super(message);
  }
}

const UNREACHABLE_STATUSES = [0, 502, 503, 504];
const UNREACHABLE_WORDS = /network request failed|timed out|failed to connect|econnrefused/i;

/** Whether a call failed because the server can't be reached, rather than because it refused. */
export function isUnreachableError(error: unknown): boolean {
  if (error instanceof ApiError) return UNREACHABLE_STATUSES.includes(error.status);
  // What the HTTP client throws when it gets no connection.
  if (error instanceof TypeError) return true;
  return error instanceof Error && UNREACHABLE_WORDS.test(error.message);
}

/** Whether a call failed because nothing answered it at all. */
export const isUnanswered = (error: unknown): boolean =>
  isUnreachableError(error) && !(error instanceof ApiError && error.status > 0);

/** "Too slow" and "too many at once" say nothing of what was asked: later the same may be answered. */
const LATER_STATUSES = [408, 429];

/** Whether the server has said no, rather than nothing, "later" or something that can't be read. */
export const isRefusal = (error: unknown): error is ApiError =>
  error instanceof ApiError &&
  error.status >= 400 &&
  error.status < 500 &&
  !LATER_STATUSES.includes(error.status);

/** Whether the same call may still get an answer: it found no way, or nothing came back that can be read. */
export const mayComeRight = (error: unknown): boolean =>
  isUnreachableError(error) || (error instanceof ApiError && !isRefusal(error));

/** Whether the server no longer knows the device's key. */
export const isRefusedKey = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 401;

/** Whether the server shows something to others only, or to nobody any more. */
export const isShutOut = (error: unknown): boolean =>
  error instanceof ApiError && [403, 404].includes(error.status);

/** Whether the server has nothing there any more. */
export const isGone = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 404;
