import type { IncomingMessage } from "node:http";
import type { Socket } from "node:net";
import WebSocket from "ws";
import type { LocalServer } from "./controls.types";

const UNREADABLE = 1007;

interface HttpServer {
  on(
    event: "upgrade",
    listener: (request: IncomingMessage, socket: Socket, head: Buffer) => void,
  ): unknown;
}

/** Hands the WebSockets of an HTTP server to the local one; the preview has others of its own. */
export function joinSockets(
  http: HttpServer,
  localServer: () => LocalServer | Promise<LocalServer>,
): void {
  const sockets = new WebSocket.Server({ noServer: true });
  http.on("upgrade", async (request, socket, head) => {
    if (!request.url?.startsWith("/ws/")) return;
    const address = new URL(request.url, "http://localhost");
    const server = await localServer();
    sockets.handleUpgrade(request, socket, head, (line) => {
      const hear = server.connect(address, line);
      line.on("message", (frame) => {
        try {
          hear(String(frame));
        } catch {
          line.close(UNREADABLE);
        }
      });
      // Whoever leaves in the middle of a frame takes nobody with them.
      line.on("error", () => line.terminate());
    });
  });
}
