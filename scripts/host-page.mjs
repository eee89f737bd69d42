// HOST.md tells those who build the host app what to bring: all that the app asks for, and nothing else.
import { existsSync, readdirSync, readFileSync } from "node:fs";

const read = (path) => readFileSync(path, "utf8");
const readJson = (path) => JSON.parse(read(path));

/** React Native has them itself. */
const OWN_MODULES = ["Networking", "PermissionsAndroid"];

const appCode = readdirSync("src", { recursive: true })
  .filter((name) => /\.tsx?$/.test(name) && !/\.(test|bench)\.|testing/.test(name))
  .map((name) => read(`src/${name}`))
  .join("\n");

const foundIn = (text, pattern) => [...text.matchAll(pattern)].map(([, name]) => name);
const versionOf = (name) => `${name}@${readJson(`node_modules/${name}/package.json`).version}`;

/** What the app asks for, by the heading under which the page has its tables of it. */
const ASKED = {
  Engine: ["react-native", "hermes-compiler"].map(versionOf),
  Packages: Object.keys(readJson("package.json").dependencies).filter((name) =>
    existsSync(`node_modules/${name}/android`),
  ),
  Modules: foundIn(appCode, /(?:\bNativeModules\.|\bbattleZoneModule\(\s*")(\w+)/g).filter(
    (name) => !OWN_MODULES.includes(name),
  ),
  "Shared texts": foundIn(read("src/platform/keyboard-side/shared-keys.ts"), /: "(\w+)"/g),
  Permissions: foundIn(appCode, /\bPERMISSIONS\.(\w+)/g),
  "Build settings": Object.keys(readJson("build-settings.json")),
};

const sections = read("HOST.md").split(/^#+ /m);

/** Whatever is named in the first cells of the tables under a heading. */
function namedUnder(heading) {
  const section = sections.find((text) => text.startsWith(`${heading}\n`)) ?? "";
  return foundIn(section, /^\| (`.*?) \|/gm).flatMap((cell) => foundIn(cell, /`(.+?)`/g));
}

const wrong = Object.entries(ASKED).flatMap(([heading, asked]) => {
  const named = namedUnder(heading);
  const missing = [...new Set(asked)].filter((name) => !named.includes(name));
  const idle = named.filter((name) => !asked.includes(name));
  return [
    ...missing.map((name) => `HOST.md lacks ${name} under "${heading}"`),
    ...idle.map((name) => `HOST.md has ${name} under "${heading}", which the app doesn't ask for`),
  ];
});
if (wrong.length > 0) {
  console.error(wrong.join("\n"));
  process.exit(1);
}
