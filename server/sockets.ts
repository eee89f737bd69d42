/*
 * Takes the upgrade requests of an HTTP server that are meant for the local server and joins each
 * opened WebSocket to it. The path picks one of two ways: "/live/" passes frames on as they come
 * and tells when the line closes, "/ws/" passes each frame on as text.
 */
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
  // With noServer it opens no port and listens to nothing, so handleUpgrade has to be called by
  // hand.
  const sockets = new WebSocket.Server({ noServer: true });
  http.on("upgrade", async (request, socket, head) => {
    const address = new URL(request.url ?? "", "http://localhost");
    const isLive = address.pathname.startsWith("/live/");
    // Other upgrades are left untouched, neither answered nor closed, so that another listener can
    // still take them.
    if (!isLive && !address.pathname.startsWith("/ws/")) return;
    const server = await localServer();
    sockets.handleUpgrade(request, socket, head, (line) => {
      // Whoever leaves in the middle of a frame takes nobody with them.
      line.on("error", () => line.terminate());
      if (isLive) joinLive(server, address, line);
      else connect(server, address, line);
    });
  });
}

function connect(server: LocalServer, address: URL, line: WebSocket): void {
  const hear = server.connect(address, line);
  line.on("message", (frame) => {
    try {
      hear(String(frame));
    } catch {
      // A frame that makes hear throw ends this line alone; uncaught, the error would leave the
      // event handler.
      line.close(UNREADABLE);
    }
  });
}

function joinLive(server: LocalServer, address: URL, line: WebSocket): void {
  const { hear, hangUp } = server.joinLive(address, line);
  line.on("message", (frame: Buffer) => hear(frame));
  line.on("close", hangUp);
}
