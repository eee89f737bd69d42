/** The app's pages in a real browser, with a local server behind them. */
import { serve } from "@hono/node-server";
import { serveStatic } from "@hono/node-server/serve-static";
import { Hono } from "hono";
import { type Browser, chromium } from "playwright-core";
import { createServer } from "../server/app";
import { joinSockets } from "../server/sockets";

export function launch(executablePath?: string): Promise<Browser> {
  return chromium.launch({
    executablePath,
    // A browser without a network must not wait for its maker's hosts.
    args: [
      ...["--disable-background-networking", "--disable-component-update", "--disable-sync"],
      // Its microphone beeps, and nobody has to allow it; its camera leaves the processor to the others.
      ...["--use-fake-device-for-media-stream=fps=5", "--use-fake-ui-for-media-stream"],
    ],
  });
}

/** One address for the built pages and the server, as in the preview. */
export async function servePages() {
  const server = createServer();
  const app = new Hono();
  app.use(serveStatic({ root: "dist/web" }));
  app.all("*", (context) => server.fetch(context.req.raw));

  const { port, close } = await new Promise<{ port: number; close: () => void }>((resolve) => {
    const listening = serve({ fetch: app.fetch, hostname: "127.0.0.1", port: 0 }, (address) =>
      resolve({ port: address.port, close: () => listening.close() }),
    );
    joinSockets(listening, () => server);
  });
  return { origin: `http://127.0.0.1:${port}`, controls: server.controls, close };
}
