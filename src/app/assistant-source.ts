import { fetchThreads } from "../services/writing/threads-client";
import { WRITER_FACES } from "../writer/writer-face";
import { navigate, type Shell, sessionOf } from "./shell";
import { type Overlay, pushOverlay } from "./shell-state";

/** An in-app link: its host says what it opens, its path which one. */
const LINK = /^[a-z][a-z0-9+.-]*:\/\/([^/?#]*)\/?([^?#]*)/i;

/** Opens the in-app link that a card of the assistant carries; an unknown one does nothing. */
export async function openAssistantSource(shell: Shell, link: string): Promise<void> {
  const [, host = "", path = ""] = LINK.exec(link.trim()) ?? [];
  const id = decoded(path);
  const isPerson = host.toLowerCase() === "person" && id;
  const { overlay: asked } = shell.navigation.get();
  const overlay = isPerson ? await contactOf(shell, id) : overlayOf(host.toLowerCase(), id);
  // A contact that arrives when the user has gone on must not cover what they do now.
  if (!overlay || shell.navigation.get().overlay !== asked) return;
  navigate(shell, (state) => pushOverlay(state, overlay));
}

function overlayOf(host: string, id: string): Overlay | null {
  if (host === "zone") return { kind: "battlezone" };
  if (host === "find" && id) return { kind: "finds", findId: id };
  if (host === "room" && id) return { kind: "finds", start: "rooms", roomId: id };
  const face = host === "write" && WRITER_FACES.find((known) => known === id);
  return face ? { kind: "writer", face } : null;
}

/** The contact of a captured chat, if it is among the latest. */
async function contactOf(shell: Shell, threadId: string): Promise<Overlay | null> {
  const session = sessionOf(shell.config.get());
  if (!session) return null;
  const page = await fetchThreads(session).catch(() => null);
  const thread = page?.items.find(({ id }) => id === threadId);
  return thread ? { kind: "contact", thread } : null;
}

/** "" for what doesn't decode. */
function decoded(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return "";
  }
}
