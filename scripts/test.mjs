import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { installPackages } from "./install.mjs";

await installPackages();
const { installChromium } = await import("./chromium.cjs");
installChromium();

// Their own scripts: what lies in node_modules/.bin, Windows starts in another way.
const BIOME = "node_modules/@biomejs/biome/bin/biome";
const TSC = "node_modules/typescript/bin/tsc";
const JEST = "node_modules/jest/bin/jest.js";

const REPORTS = ["dist/tests.json", "dist/walks.json"];
const jest = (report, ...args) => [JEST, "--json", "--outputFile", report, ...args];

/** Each proves something that the ones after it build on. */
const STEPS = [
  ["Format and lint", BIOME, "check", "--error-on-warnings", "."],
  ["Types on the phone", TSC, "-p", "tsconfig.phone.json"],
  ["Types in the browser", TSC, "-p", "tsconfig.web.json"],
  ["Directions of imports", "scripts/imports.mjs"],
  ["Scripts of web pages", "scripts/pages.mjs", "--check"],
  ["The host app's page", "scripts/host-page.mjs"],
  ["Phone build", "scripts/build.mjs"],
  ["Browser build", "scripts/build-web.mjs"],
  ["Tests", ...jest(REPORTS[0], "--selectProjects", "app", "server")],
  // Each walk has a browser of its own, which wants a processor too.
  ["Walks", ...jest(REPORTS[1], "--selectProjects", "walks", "--maxWorkers", "50%")],
];

for (const [name, ...args] of STEPS) {
  console.log(`\n— ${name}`);
  const { status } = spawnSync(process.execPath, args, { stdio: ["ignore", "inherit", "inherit"] });
  if (status !== 0) {
    console.error(`\n${name}: failed`);
    process.exitCode = 1;
    break;
  }
}

if (!process.exitCode) {
  const reports = REPORTS.map((file) => JSON.parse(readFileSync(file, "utf8")));
  const sum = (count) => reports.reduce((total, report) => total + report[count], 0);
  console.log(`\n${sum("numPassedTests")} passed, ${sum("numFailedTests")} failed`);
}
