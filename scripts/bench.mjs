// Prints what one step of each hot rule costs, and how large the app has grown. Every *.bench.ts
// exports `benches`, names to steps.
import { execFileSync } from "node:child_process";
import { readdirSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import { createServer } from "vite";

/** Microseconds of one step, over as many as a second holds. */
function measure(step) {
  for (let i = 0; i < 1000; i++) step();
  const started = performance.now();
  let steps = 0;
  while (performance.now() - started < 1000) {
    for (let i = 0; i < 100; i++) step();
    steps += 100;
  }
  return ((performance.now() - started) * 1000) / steps;
}

const vite = await createServer({ server: { middlewareMode: true, ws: false }, logLevel: "error" });
for (const file of readdirSync("src", { recursive: true }).filter((f) => f.endsWith(".bench.ts"))) {
  const { benches } = await vite.ssrLoadModule(join(process.cwd(), "src", file));
  for (const [name, step] of Object.entries(benches)) {
    console.log(`${name}: ${measure(step).toFixed(1)} µs`);
  }
}
await vite.close();

for (const build of ["build-web.mjs", "build.mjs"]) {
  // Not in this process: the server above has made it one of developers.
  const env = { ...process.env, NODE_ENV: "production" };
  execFileSync(process.execPath, [`scripts/${build}`], { env, stdio: "ignore" });
}

const megabytes = (file) => `${(statSync(file).size / 1e6).toFixed(2)} MB`;
const [, startScript] = readFileSync("dist/web/app.html", "utf8").match(/ src="([^"]+)"/);
console.log(`The script that the app starts with: ${megabytes(`dist/web${startScript}`)}`);
console.log(`The phone's bytecode: ${megabytes("dist/android/assets/index.android.bundle")}`);
