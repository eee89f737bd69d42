import { formatApiDetail } from "./api-detail";
import { ApiError } from "./api-error";
import { DEFAULT_API_BASE_URL } from "./api-servers";
import { fetchWithTimeout } from "./fetch-with-timeout";
import { fieldsOf, PlainText, textOf } from "./json-record";
import type { Path } from "./path";
import type { Reader } from "./record-reader";
import type { Session } from "./session";

export type HttpMethod = "GET" | "POST" | "PATCH" | "DELETE";

interface Sent {
  /** Sent as JSON. */
  body?: unknown;
  timeoutMs?: number;
}

export interface FailedReply {
  status: number;
  statusText: string;
  text: string;
  /** The text read as JSON: null when empty, a `PlainText` when it is none. */
  data: unknown;
}

interface Manners {
  /** What the user is told of a failed reply. */
  failureMessage: (reply: FailedReply) => string;
  /** Sent with every request. */
  headers?: () => Record<string, string>;
  /** What the user is told of an id that nobody has. */
  unknownId?: string;
}

/**
 * Makes the one way in which a client asks the app's server. An answer that can't be read is a
 * failure without words of its own, as is the web page that a proxy puts in the server's place:
 * the screen says what didn't work.
 */
export const createAsk = ({
  failureMessage,
  headers = () => ({}),
  unknownId = "Not found",
}: Manners) =>
  async function ask<Answer>(
    { apiBaseUrl, deviceKey }: Session,
    method: HttpMethod,
    path: Path,
    read: Reader<Answer>,
    { body, timeoutMs }: Sent = {},
  ): Promise<Answer> {
    if (path.address === null) throw new ApiError(404, unknownId);
    const reply = await fetchWithTimeout(
      (apiBaseUrl || DEFAULT_API_BASE_URL).replace(/\/+$/, "") + path.address,
      {
        method,
        headers: {
          Accept: "application/json",
          ...(body !== undefined && { "Content-Type": "application/json" }),
          ...headers(),
          ...(deviceKey && { Authorization: `Bearer ${deviceKey}` }),
        },
        body: JSON.stringify(body),
      },
      timeoutMs,
    );
    const { status, statusText } = reply;
    return readReply({ status, statusText, text: await reply.text() }, read, failureMessage);
  };

/** What a reply tells; a refusal fails with its words. */
export function readReply<Answer>(
  reply: Omit<FailedReply, "data">,
  read: Reader<Answer>,
  failureMessage: Manners["failureMessage"],
): Answer {
  const { status, text } = reply;
  const data = readJson(text);
  if (status < 200 || status > 299) throw new ApiError(status, failureMessage({ ...reply, data }));
  if (isWebPage(text)) throw new ApiError(status, "");
  try {
    return read(data);
  } catch {
    throw new ApiError(status, "");
  }
}

const isWebPage = (text: string) => /^\s*</.test(text);

/** Whether a failure speaks in the marks of a web page, which tell the user nothing. */
export const isPageText = (text: string) => isWebPage(text) || /<\/(html|body)>/i.test(text);

function readJson(text: string): unknown {
  if (text === "") return null;
  try {
    return JSON.parse(text);
  } catch {
    return new PlainText(text);
  }
}

/** How most clients ask. */
export const ask = createAsk({
  failureMessage({ status, statusText, text, data }) {
    const message = formatApiDetail(data, "") || text || statusText;
    return isPageText(message) ? `could not load (${status})` : message;
  },
});

/** How friends and the assistant are asked: a failure without a sentence says no more than its status. */
export const askBriefly = createAsk({
  failureMessage({ statusText, text, data }) {
    const detail = textOf(fieldsOf(data).detail);
    // A reply that is no JSON is its own detail, and says nothing to a user.
    return (detail !== text && detail) || statusText || "Request failed";
  },
});
