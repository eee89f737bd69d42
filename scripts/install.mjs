import { spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync, readFileSync } from "node:fs";

const LOCK = "package-lock.json";
const INSTALLED = "node_modules/.package-lock.json";

const readPackages = (file) => JSON.parse(readFileSync(file, "utf8")).packages;

/** Whether node_modules holds every package of the lock file in its version. */
function isInstalled() {
  if (!existsSync(INSTALLED)) return false;
  const installed = readPackages(INSTALLED);
  return Object.entries(readPackages(LOCK)).every(
    // Optional packages belong to other machines: a compiler's builds for each processor.
    ([path, wanted]) =>
      path === "" || wanted.optional || installed[path]?.version === wanted.version,
  );
}

/** Lets every command run from a bare checkout. */
export async function installPackages() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`KIRU ZOLT needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log("Installing what is missing…");
  const npm = spawn("npm", ["ci", "--include=dev", "--no-audit", "--no-fund"], {
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  // Asked to end, npm goes on for minutes, and at last takes away what the next install has brought.
  const end = () => npm.kill("SIGKILL");
  process.on("exit", end).on("SIGINT", end);
  const [code] = await once(npm, "exit");
  process.off("exit", end).off("SIGINT", end);
  if (code !== 0) process.exit(1);
}
