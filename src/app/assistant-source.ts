import { parseAddress } from "../assistant/parse-address";
import { type IsWanted, untilMovedOn } from "../platform/moved-on";
import { walkPages } from "../services/http/walk-pages";
import { untilReached } from "../services/server-data/until-reached";
import { type ContactThread, fetchThreads } from "../services/writing/threads-client";
import { WRITER_FACES } from "../writer/writer-face";
import { navigate, type Shell, sessionOf } from "./shell";
import { type Overlay, pushOverlay } from "./shell-state";

/**
 * Opens the in-app link that a card of the assistant carries: its host says what it opens, its path which
 * one. An unknown one does nothing.
 */
export async function openAssistantSource(shell: Shell, link: string): Promise<void> {
  const { host = "", path = "" } = parseAddress(link) ?? {};
  const id = path.slice(1);
  const isPerson = host === "person" && id;
  const isWanted = untilMovedOn();
  const overlay = isPerson ? await contactOf(shell, id, isWanted) : overlayOf(host, id);
  if (!overlay || !isWanted()) return;
  navigate(shell, (state) => pushOverlay(state, overlay));
}

function overlayOf(host: string, id: string): Overlay | null {
  if (host === "zone") return { kind: "battlezone" };
  if (host === "find" && id) return { kind: "finds", findId: id };
  if (host === "room" && id) return { kind: "finds", start: "rooms", roomId: id };
  const face = host === "write" && WRITER_FACES.find((known) => known === id);
  return face ? { kind: "writer", face } : null;
}

/** The contact of a captured chat, on whatever page the server has it. */
async function contactOf(
  shell: Shell,
  threadId: string,
  isWanted: IsWanted,
): Promise<Overlay | null> {
  const session = sessionOf(shell.config.get());
  if (!session) return null;
  const isAsked = ({ id }: ContactThread) => id === threadId;
  const findPage = () =>
    walkPages(
      (before) => fetchThreads(session, before),
      ({ items }) => items.some(isAsked) || !isWanted(),
    );
  const page = await untilReached(findPage, isWanted).catch(() => null);
  const thread = page?.items.find(isAsked);
  return thread ? { kind: "contact", thread } : null;
}
