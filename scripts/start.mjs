import { spawn } from "node:child_process";
import { installPackages } from "./install.mjs";

installPackages();
// Beside the server: nobody waits for a font.
spawn(process.execPath, ["scripts/emoji-font.cjs"], { detached: true, stdio: "ignore" }).unref();

const { createServer } = await import("vite");
const server = await createServer({ server: { open: process.stdout.isTTY } });
await server.listen();
console.log(`\n  KIRU ZOLT runs at ${server.resolvedUrls?.local[0]}\n`);
