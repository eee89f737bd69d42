// Leaves the browser's pages in dist/web.
import { build } from "vite";

const buildPages = (emptyOutDir, ...pages) =>
  build({
    logLevel: "warn",
    build: {
      emptyOutDir,
      rolldownOptions: { input: pages.map((page) => `preview/${page}.html`) },
    },
  });

await buildPages(true, "index", "bench", "catalogue", "lab");
// The app starts sooner from one script of its own than from the many that it shared with the others.
await buildPages(false, "app");
