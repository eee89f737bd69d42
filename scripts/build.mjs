// Leaves in dist/android what the phone's host app embeds, in the folders where Android looks for it,
// and beside it the same script in plain text, which the tests start.
import { execFileSync } from "node:child_process";
import { cpSync, mkdirSync, readdirSync, rmSync } from "node:fs";
import { installPackages } from "./install.mjs";

installPackages();

const OUT = "dist/android";
const SCRIPT = "dist/phone.js";
const HERMESC = {
  linux: "linux64-bin/hermesc",
  darwin: "osx-bin/hermesc",
  win32: "win64-bin/hermesc.exe",
}[process.platform];

const run = (program, ...args) => execFileSync(program, args, { stdio: "inherit" });

rmSync(OUT, { recursive: true, force: true });
mkdirSync(`${OUT}/assets/fonts`, { recursive: true });

run(
  process.execPath,
  "node_modules/@react-native-community/cli/build/bin.js",
  "bundle",
  ...["--platform", "android", "--dev", "false", "--minify", "false"],
  ...["--entry-file", "src/app/entry.tsx"],
  ...["--bundle-output", SCRIPT, "--assets-dest", `${OUT}/res`],
);
run(
  `node_modules/hermes-compiler/hermesc/${HERMESC}`,
  ...["-emit-binary", "-O", "-w", "-out", `${OUT}/assets/index.android.bundle`, SCRIPT],
);

for (const face of readdirSync("src/assets/fonts").filter((file) => /\.[ot]tf$/.test(file))) {
  cpSync(`src/assets/fonts/${face}`, `${OUT}/assets/fonts/${face}`);
}
