import { installPackages } from "./install.mjs";

installPackages();

const { createServer } = await import("vite");
const server = await createServer({ server: { open: process.stdout.isTTY } });
await server.listen();
console.log(`\n  KIRU ZOLT runs at ${server.resolvedUrls?.local[0]}\n`);
