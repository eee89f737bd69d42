import type { LocalServer } from "./controls.types";

/** Calls a server as a device with that key; an answer without a body reads as "". */
export function callerOf(server: LocalServer, key = "") {
  return async (method: string, path: string, body?: unknown) => {
    const answer = await server.fetch(
      new Request(`http://kiru.example${path}`, {
        method,
        headers: { Authorization: `Bearer ${key}` },
        body: body === undefined ? undefined : JSON.stringify(body),
      }),
    );
    const text = await answer.text();
    return { status: answer.status, body: text && JSON.parse(text) };
  };
}
