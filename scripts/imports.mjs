// The house has floors: a folder knows those below it, and neither those above it nor its neighbours.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";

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

/** The folder below `root` that a file lies in, and the number of its floor. */
function placeOf(file, root, floors) {
  const folder = file.slice(root.length).split("/")[0];
  return { folder, floor: floors.findIndex((folders) => folders.includes(folder)) };
}

function faultOf(file, target) {
  if (SHARED_RECORDS.includes(target)) return "";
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

const wrong = [];
for (const name of readdirSync("src", { recursive: true })) {
  const file = join("src", name);
  if (!/\.tsx?$/.test(file) || /(\.test|testing)\.tsx?$/.test(file)) continue;
  if (file === `${PROMISED}.ts`) continue;
  const text = readFileSync(file, "utf8");
  for (const [, path] of text.matchAll(/(?:from |import |import\()"(\.[^"]+)"/g)) {
    const target = join(dirname(file), path);
    const fault = faultOf(file, target);
    if (fault) wrong.push(`${file} imports ${target}, ${fault}`);
  }
}
if (wrong.length > 0) {
  console.error(wrong.join("\n"));
  process.exit(1);
}
