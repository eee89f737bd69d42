import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { installPackages } from "./install.mjs";

installPackages();
const { installChromium } = await import("./chromium.cjs");
installChromium();

const REPORT = "dist/test-report.json";
const bin = (name) => `node_modules/.bin/${name}`;

/** Each proves something that the ones after it build on. */
const STEPS = [
  ["Format and lint", bin("biome"), "check", "--error-on-warnings", "."],
  ["Types on the phone", bin("tsc"), "-p", "tsconfig.json"],
  ["Types in the browser", bin("tsc"), "-p", "tsconfig.web.json"],
  ["Directions of imports", "node", "scripts/imports.mjs"],
  ["Phone build", "node", "scripts/build.mjs"],
  ["Browser build", bin("vite"), "build", "--logLevel", "warn"],
  ["Tests and walks", bin("jest"), "--json", "--outputFile", REPORT],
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

if (process.exitCode === undefined || process.exitCode === 0) {
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(REPORT, "utf8"));
  console.log(`\n${numPassedTests} passed, ${numFailedTests} failed`);
}
