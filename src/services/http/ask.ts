import { doubtLine } from "../../platform/app-life/line";
import { hearServerTime } from "../../platform/server-clock";
import { createListeners } from "../../platform/store";
import { wait } from "../../platform/wait";
import { formatApiDetail } from "./api-detail";
import { ApiError, isRefusedKey, isShutOut, mayComeRight } from "./api-error";
import { serverAddress } from "./api-servers";
import { hasEnded, needKey } from "./ended-sessions";
import { fetchWithTimeout } from "./fetch-with-timeout";
import { isForPrograms, isWebPage } from "./for-programs";
import { PlainText, readJson } from "./json-record";
import { hearFound, hearTold, isJustTold } from "./just-told";
import { isKeyKnown } from "./known-key";
import { type Path, path } from "./path";
import { nothing, type Reader } from "./record-reader";
import type { Session } from "./session";

/** Headers tell the time in whole seconds. */
const SECOND_MS = 1000;

type HttpMethod = "GET" | "POST" | "PATCH" | "DELETE";

interface Write {
  deviceKey: string;
  address: string;
  /** The server has done it, or has refused to. */
  isAnswered: boolean;
}

const writes = createListeners<Write>();

/** Hears of each call that may have changed something once it has ended. */
export const onWritten = writes.subscribe;

interface Sent {
  /** Sent as JSON. */
  body?: unknown;
  timeoutMs?: number;
}

interface Reply {
  status: number;
  /** What the status is called; "" on a phone. */
  statusText: string;
  text: string;
}

interface FailedReply extends Reply {
  /** What the server says to people; "" when it has no words for them. */
  said: string;
  /** It is no JSON. */
  isPlainText: boolean;
}

interface Manners {
  /** What the user is told of a failed reply; "" when the screen has to say what didn't work. */
  failureMessage?: (reply: FailedReply) => string;
  /** Sent with every request. */
  headers?: () => Record<string, string>;
  /** What the user is told of an id that nobody has. */
  unknownId?: string;
}

/** Calls about keys say by themselves what a refused one means. */
const SIGN_IN = "/api/v1/auth/";
const WHO = path`/api/v1/me`;

/**
 * Makes the one way in which a client asks the app's server. An answer that can't be read is a
 * failure without words of its own, as is the web page that a proxy puts in the server's place:
 * the screen says what didn't work.
 */
export function createAsk({
  failureMessage,
  headers = () => ({}),
  unknownId = "Not found",
}: Manners = {}) {
  async function askOnce<Answer>(
    { apiBaseUrl, deviceKey }: Session,
    method: HttpMethod,
    path: Path,
    read: Reader<Answer>,
    { body, timeoutMs }: Sent = {},
  ): Promise<Answer> {
    const askedAt = Date.now();
    const reply = await fetchWithTimeout(
      serverAddress(apiBaseUrl) + path.address,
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
    const { status, statusText, headers: told } = reply;
    const text = await reply.text();
    const answer = readReply({ status, statusText, text }, read, failureMessage);
    hearServerTime(told.get("Date"), askedAt, SECOND_MS);
    if (method === "GET") hearFound(deviceKey, path);
    else hearTold(deviceKey, method, path, readJson(text));
    return answer;
  }

  /** Asks again where a server refuses what it can't refuse: its reads may be some seconds behind. */
  async function askPatiently<Answer>(
    ...call: Parameters<typeof askOnce<Answer>>
  ): Promise<Answer> {
    const [session, method, path] = call;
    const { deviceKey } = session;
    let isKeySure = !deviceKey || path.address?.startsWith(SIGN_IN);
    for (;;) {
      try {
        return await askOnce(...call);
      } catch (failure) {
        if (isRefusedKey(failure) && !isKeySure && !hasEnded(session)) {
          isKeySure = await isKeyKnown(session, () => askOnce(session, "GET", WHO, nothing));
          if (!isKeySure) throw failure;
        } else if (method === "GET" && isShutOut(failure) && isJustTold(deviceKey, path)) {
          await wait(SECOND_MS);
        } else throw failure;
      }
    }
  }

  return async function ask<Answer>(
    session: Session,
    method: HttpMethod,
    path: Path,
    read: Reader<Answer>,
    sent?: Sent,
  ): Promise<Answer> {
    const { address } = path;
    if (address === null) throw new ApiError(404, unknownId);
    const call = askPatiently(session, method, path, read, sent);
    if (method !== "GET") {
      const { deviceKey } = session;
      const tell = (isAnswered: boolean) => writes.tell({ deviceKey, address, isAnswered });
      call.then(
        () => tell(true),
        (failure) => tell(!mayComeRight(failure)),
      );
      return needKey(deviceKey, call);
    }
    try {
      return await call;
    } catch (failure) {
      // What is sent can be too large for a slow line, and says nothing of it.
      if (mayComeRight(failure)) void doubtLine();
      throw failure;
    }
  };
}

/** What a reply tells; a refusal fails with its words. */
export function readReply<Answer>(
  reply: Reply,
  read: Reader<Answer>,
  failureMessage: Manners["failureMessage"] = ({ said }) => said,
): Answer {
  const { status, text } = reply;
  const data = readJson(text);
  if (status < 200 || status > 299) {
    const detail = formatApiDetail(data);
    const said = isForPrograms(detail) ? "" : detail;
    const isPlainText = data instanceof PlainText;
    const words = failureMessage({ ...reply, said, isPlainText });
    throw new ApiError(status, words || `HTTP ${status}`, words);
  }
  try {
    if (data instanceof PlainText && isWebPage(text)) throw new Error("No answer");
    return read(data);
  } catch {
    throw new ApiError(status, "");
  }
}

/** How most clients ask. */
export const ask = createAsk();

/** How friends and the assistant are asked: what isn't JSON has no words for the user. */
export const askBriefly = createAsk({
  failureMessage: ({ said, isPlainText }) => (isPlainText ? "" : said),
});
