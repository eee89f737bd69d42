import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { installPackages } from "./install.mjs";

await installPackages();
const { installChromium } = await import("./chromium.cjs");
installChromium();

const bin = (name) => `node_modules/.bin/${name}`;

const REPORTS = ["dist/tests.json", "dist/walks.json"];
const jest = (report, ...args) => [bin("jest"), "--json", "--outputFile", report, ...args];

/** Each proves something that the ones after it build on. */
const STEPS = [
  ["Format and lint", bin("biome"), "check", "--error-on-warnings", "."],
  ["Types on the phone", bin("tsc"), "-p", "tsconfig.json"],
  ["Types in the browser", bin("tsc"), "-p", "tsconfig.web.json"],
  ["Directions of imports", "node", "scripts/imports.mjs"],
  ["Scripts of web pages", "node", "scripts/pages.mjs", "--check"],
  ["The host app's page", "node", "scripts/host-page.mjs"],
  ["Phone build", "node", "scripts/build.mjs"],
  ["Browser build", "node", "scripts/build-web.mjs"],
  ["Tests", ...jest(REPORTS[0], "--selectProjects", "app", "server")],
  // Each walk has a browser of its own, which wants a processor too.
  ["Walks", ...jest(REPORTS[1], "--selectProjects", "walks", "--maxWorkers", "50%")],
];

for (const [name, program, ...args] of STEPS) {
  console.log(`\n— ${name}`);
  const { status } = spawnSync(program, args, { stdio: ["ignore", "inherit", "inherit"] });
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
