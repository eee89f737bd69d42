/** A phone's web sockets to the live video server. */
import type { LiveCaller, LocalServer } from "../../server/controls.types";

/** `tell` raises an event in the app, `open` names whatever the phone has opened and not closed yet. */
export function createSockets(
  tell: (event: string, payload: object) => void,
  { joinLive }: LocalServer,
  open: Map<string, string>,
) {
  const callers = new Map<number, LiveCaller>();

  const close = (id: number, code: number, reason: string) => {
    if (!open.delete(`socket ${id}`)) return;
    callers.get(id)?.hangUp();
    callers.delete(id);
    tell("websocketClosed", { id, code, reason });
  };
  const join = (id: number, url: string) => {
    // Whoever has left meanwhile never gets there.
    if (!open.has(`socket ${id}`)) return;
    tell("websocketOpen", { id, protocol: "" });
    const caller = joinLive(new URL(url), {
      send(frame) {
        const data = Buffer.from(frame).toString("base64");
        tell("websocketMessage", { id, type: "binary", data });
      },
      close: (code, reason) => void setTimeout(close, 0, id, code, reason),
    });
    callers.set(id, caller);
  };

  const modules = {
    connect(url: string, _protocols: unknown, _options: object, id: number) {
      open.set(`socket ${id}`, "socket");
      setTimeout(join, 0, id, url);
    },
    sendBinary: (data: string, id: number) => callers.get(id)?.hear(Buffer.from(data, "base64")),
    close: (code: number, reason: string, id: number) => close(id, code, reason),
  };

  return {
    modules,
    end() {
      for (const caller of callers.values()) caller.hangUp();
    },
  };
}
