// The house has floors: a folder knows those below it, and neither those above it nor its neighbours.
import { readdirSync, readFileSync } from "node:fs";
import { sep } from "node:path";
import { dirname, join } from "node:path/posix";

/** From the bottom to the top. */
const FLOORS = [
  ["assets"],
  ["platform"],
  ["words"],
  ["ui"],
  ["services"],
  ["battlezone", "writer"],
  ["analyzer", "personas", "social"],
  ["assistant", "curatorix", "onboarding"],
  ["rooms"],
  ["home"],
  ["app"],
];

/** Vazuva Vive has floors of its own. */
const ARENA_FLOORS = [
  ["core"],
  ["detect"],
  ["live-video"],
  ["stages"],
  ["battles", "fighters", "zones"],
  ["profile"],
  ["home"],
];

/** Who isn't of detection reaches it through its one door. */
const DETECTION = "src/battlezone/detect/";
const DOOR = `${DETECTION}detection`;

/** Names what has no caller, from every floor. */
const PROMISED = "src/promised";

/** What describes the app to others too lies beside its code. */
const SHARED_RECORDS = ["app.json", "build-settings.json"];

/**
 * They import only what is their own. With the app's rules the server would be wrong wherever the app is, and no test
 * would tell; and on the scripts all else stands.
 */
const BY_THEMSELVES = ["server/", "scripts/"];

/** Packages that a browser takes too. The others only a phone has: `src/platform` speaks to them. */
const PACKAGES = [
  "@tanstack/react-query",
  "react",
  "react-native",
  "react-native-safe-area-context",
  "react-native-svg",
];

/** Tests and benches may import what they like, and nobody else what only they need. */
const FOR_TESTS = /\.(test|bench)$|\/testing\b/;

/** The folder below `root` that a file lies in, and the number of its floor. */
function placeOf(file, root, floors) {
  const folder = file.slice(root.length).split("/")[0];
  return { folder, floor: floors.findIndex((folders) => folders.includes(folder)) };
}

function faultOf(file, target) {
  if (SHARED_RECORDS.includes(target)) return "";
  if (FOR_TESTS.test(target)) return "which is for tests";
  const alone = BY_THEMSELVES.find((root) => file.startsWith(root));
  if (alone) return target.startsWith(alone) ? "" : `which isn't in ${alone}`;
  if (!target.startsWith("src/")) return "which isn't the app's";
  if (target === PROMISED) return "which nothing may import";
  if (target.startsWith(DETECTION) && !file.startsWith(DETECTION) && target !== DOOR) {
    return `behind the door ${DOOR}`;
  }
  const isInArena = [file, target].every((path) => path.startsWith("src/battlezone/"));
  const [root, floors] = isInArena ? ["src/battlezone/", ARENA_FLOORS] : ["src/", FLOORS];
  const from = placeOf(file, root, floors);
  const to = placeOf(target, root, floors);
  if (from.floor < 0) return `though "${from.folder}" has no floor in scripts/imports.mjs`;
  return from.folder === to.folder || to.floor < from.floor ? "" : "which isn't below it";
}

const namesIn = (root) =>
  readdirSync(root, { recursive: true }).map((name) => join(root, ...name.split(sep)));

const wrong = [];
for (const name of ["src", "server", "scripts"].flatMap(namesIn)) {
  const [, file] =
    name.match(name.startsWith("scripts/") ? /^(.*)\.[cm]js$/ : /^(.*)\.tsx?$/) ?? [];
  if (!file || file === PROMISED || FOR_TESTS.test(file)) continue;
  const text = readFileSync(name, "utf8");
  // Whatever takes it: `import`, `export`, `import()`, `require()` or a type.
  for (const [, path] of text.matchAll(/"(\.\.?\/[^"]+)"/g)) {
    const target = join(dirname(file), path);
    const fault = faultOf(file, target);
    if (fault) wrong.push(`${name} imports ${target}, ${fault}`);
  }
  if (!file.startsWith("src/") || file.startsWith("src/platform/")) continue;
  for (const [, found] of text.matchAll(/(?:from |import |import\()"(@?[a-z][\w./-]*)"/g)) {
    if (!PACKAGES.includes(found)) wrong.push(`${name} imports ${found}, as only src/platform may`);
  }
}

// Macs and Windows find names in any case: there "./rows" would bring Rows.tsx.
const stems = new Map();
for (const name of ["src", "server", "scripts", "preview", "e2e"].flatMap(namesIn)) {
  const stem = name.replace(/(\.web)?\.\w+$/, "");
  const known = stems.get(stem.toLowerCase()) ?? stem;
  if (known !== stem) wrong.push(`${name} differs from ${known} by case alone`);
  stems.set(stem.toLowerCase(), stem);
}

if (wrong.length > 0) {
  console.error(wrong.join("\n"));
  process.exit(1);
}
