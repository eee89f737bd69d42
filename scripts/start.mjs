import { spawn } from "node:child_process";
import { installPackages } from "./install.mjs";

// Whoever ends npm by its process id ends the shell around this as well, but not this.
const shell = process.ppid;
if (process.env.npm_command) {
  setInterval(() => process.ppid !== shell && process.exit(), 1000).unref();
}

await installPackages();
// Beside the server: nobody waits for a font.
spawn(process.execPath, ["scripts/fonts.cjs"], { detached: true, stdio: "ignore" }).unref();

const { createServer } = await import("vite");
const server = await createServer({ server: { open: process.stdout.isTTY } });
await server.listen();
console.log(`\n  KIRU ZOLT runs at ${server.resolvedUrls?.local[0]}\n`);
