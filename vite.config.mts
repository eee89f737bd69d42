import { fileURLToPath } from "node:url";
import { getRequestListener } from "@hono/node-server";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";
import type { LocalServer } from "./server/controls.types";

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** Web twins stand before the phone's modules, here and in the packages. */
const extensions = [".web.tsx", ".web.ts", ".web.js", ".tsx", ".ts", ".jsx", ".js", ".json"];

/** Packages ask the phone for more than the browser's kit has, in code that only a phone runs. */
const shimMissingExports = true;

/** The local server answers whatever the pages and their files don't. */
function localServer(): Plugin {
  return {
    name: "local-server",
    async configureServer(vite) {
      const load = async (): Promise<LocalServer> =>
        (await vite.ssrLoadModule(here("./server/preview.ts"))).server;
      const answer = getRequestListener(async (request) => (await load()).fetch(request));
      const { joinSockets } = await vite.ssrLoadModule(here("./server/sockets.ts"));
      if (vite.httpServer) joinSockets(vite.httpServer, load);
      return () => {
        vite.middlewares.use((request, response, next) => {
          // The address as Vite leaves it: of a page that exists, it is the page's file.
          if (request.url?.split("?")[0]?.endsWith(".html")) return next();
          return answer(request, response);
        });
      };
    },
  };
}

export default defineConfig(({ command }) => ({
  root: here("./preview"),
  appType: "mpa",
  plugins: [react(), localServer()],
  resolve: {
    extensions,
    alias: [
      { find: /^react-native$/, replacement: here("./preview/react-native.ts") },
      // Not every browser plays MP4: each clip lies there as WebM too.
      { find: /\.mp4$/, replacement: ".webm" },
    ],
  },
  define: { __DEV__: String(command === "serve"), global: "globalThis" },
  optimizeDeps: { rolldownOptions: { resolve: { extensions }, shimMissingExports } },
  server: { host: "127.0.0.1", port: 5180, fs: { allow: [here(".")] } },
  build: {
    outDir: here("./dist/web"),
    rolldownOptions: { shimMissingExports },
  },
}));
