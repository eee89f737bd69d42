import { execFileSync } from "node:child_process";
import { readdirSync, readFileSync } from "node:fs";
import { SourceMap } from "node:module";

const BYTECODE = "dist/android/assets/index.android.bundle";
const HERMESC = "node_modules/hermes-compiler/hermesc";
const FOLDERS = { linux: "linux64-bin", darwin: "osx-bin", win32: "win64-bin" };
const compiler = FOLDERS[process.platform as keyof typeof FOLDERS];

/** Where a crash report says that a function of the build makes its first call: a place in the bytecode. */
function firstCallOf(name: string, functionOffsets: number[]): number {
  const listing = execFileSync(
    `${HERMESC}/${compiler}/hermesc`,
    ["-dump-bytecode", "-pretty=0", "-b", BYTECODE],
    { encoding: "utf8", maxBuffer: 2 ** 30 },
  );
  const functions = listing.split(/^(?=\w*Function<)/m).slice(1);
  const at = functions.findIndex((code) => code.startsWith(`Function<${name}>`));
  const [, offset] = /^\[@ (\d+)\] Call/m.exec(functions[at] ?? "") ?? [];
  return Number(functionOffsets[at]) + Number(offset);
}

test("a place in a crash report leads to its line, by a map that doesn't come to the phone", () => {
  const map = JSON.parse(readFileSync("dist/android/index.android.bundle.map", "utf8"));
  const column = firstCallOf("reportCrash", map.x_hermes_function_offsets[0]);
  const place = new SourceMap(map).findEntry(0, column);
  if (!("originalLine" in place)) throw new Error("The map doesn't know the place");

  expect(place.originalSource).toBe("src/platform/app-life/crash-reports.ts");
  const line = readFileSync(place.originalSource, "utf8").split("\n")[place.originalLine];
  expect(line).toContain("Sentry.captureException(error)");

  // By this id the service finds the map of a report.
  expect(readFileSync(BYTECODE, "latin1")).toContain(`sentry-dbid-${map.debugId}`);
  expect(readdirSync("dist/android/assets")).not.toContain("index.android.bundle.map");
});
