import { request } from "../http/core-request";
import { formQuery } from "../http/form-query";
import { type PagedList, readList, readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";

/** A chat that the keyboard captured. */
export interface ContactThread {
  id: string;
  app_package: string;
  contact_name: string;
  title: string;
  tone: string;
  goal: string;
  relationship: string;
  closeness: string;
  voice: string;
  /** What the chat is about, in a few lines. */
  summary?: string;
  last_active_at: string | null;
}

export interface ThreadMessage {
  id: string;
  /** "me" for the user's own lines. */
  role: string;
  text: string;
}

export async function fetchThreads(
  baseUrl: string,
  deviceKey: string,
  before?: string | null,
): Promise<PagedList<ContactThread>> {
  const path = `/api/v1/threads${formQuery({ before })}`;
  return readPagedList(await request(baseUrl, deviceKey, "GET", path));
}

export const fetchThreadMessages = async (baseUrl: string, deviceKey: string, threadId: string) =>
  readList<ThreadMessage>(
    await request(baseUrl, deviceKey, "GET", `/api/v1/threads/${pathId(threadId)}/messages`),
  );

export const patchThread = async (
  baseUrl: string,
  deviceKey: string,
  threadId: string,
  fields: Partial<ContactThread>,
) =>
  request<ContactThread>(
    baseUrl,
    deviceKey,
    "PATCH",
    `/api/v1/threads/${pathId(threadId)}`,
    fields,
  );
