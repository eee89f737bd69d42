// Leaves in dist/android what the phone's host app embeds, in the folders where Android looks for it,
// and beside them the map that crash reports need, and the same script in plain text for the tests.
import { execFileSync } from "node:child_process";
import {
  cpSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { relative, sep } from "node:path";
import { installPackages } from "./install.mjs";

await installPackages();

const OUT = "dist/android";
const SCRIPT = "dist/phone.js";
const BYTECODE = `${OUT}/index.android.bundle`;
const HERMESC = {
  linux: "linux64-bin/hermesc",
  darwin: "osx-bin/hermesc",
  win32: "win64-bin/hermesc.exe",
}[process.platform];

const run = (program, ...args) => execFileSync(program, args, { stdio: "inherit" });
const readJson = (path) => JSON.parse(readFileSync(path, "utf8"));

// Without one of the build settings the app wouldn't start, and only a phone would tell.
run(process.execPath, "node_modules/typescript/bin/tsc", "-p", "tsconfig.phone.json");

rmSync(OUT, { recursive: true, force: true });
mkdirSync(`${OUT}/assets/fonts`, { recursive: true });

run(
  process.execPath,
  "node_modules/@react-native-community/cli/build/bin.js",
  "bundle",
  ...["--platform", "android", "--dev", "false", "--minify", "false"],
  ...["--entry-file", "src/app/entry.tsx"],
  ...["--bundle-output", SCRIPT, "--sourcemap-output", `${SCRIPT}.map`],
  ...["--assets-dest", `${OUT}/res`],
);
run(
  `node_modules/hermes-compiler/hermesc/${HERMESC}`,
  ...["-emit-binary", "-O", "-w", "-output-source-map", "-out", BYTECODE, SCRIPT],
);
mapToSources(`${SCRIPT}.map`, `${BYTECODE}.map`);
// The map stays behind: it holds the whole source, and isn't for phones.
renameSync(BYTECODE, `${OUT}/assets/index.android.bundle`);

for (const face of readdirSync("src/assets/fonts").filter((file) => /\.[ot]tf$/.test(file))) {
  cpSync(`src/assets/fonts/${face}`, `${OUT}/assets/fonts/${face}`);
}

/** Has a map of the bytecode lead past the script, to the files of this repository. */
function mapToSources(scriptMap, bytecodeMap) {
  const composer = "node_modules/react-native/scripts/compose-source-maps.js";
  run(process.execPath, composer, scriptMap, bytecodeMap, "-o", bytecodeMap);
  const { debugId } = readJson(scriptMap);
  const { sources, ...map } = readJson(bytecodeMap);
  const files = sources.map((file) => relative("", file).replaceAll(sep, "/"));
  writeFileSync(bytecodeMap, JSON.stringify({ ...map, debugId, sources: files }));
}
