// Imports point downwards: a folder knows those below it, and nothing above it.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";

const FEATURES = [
  "onboarding",
  "writer",
  "personas",
  "home",
  "curatorix",
  "rooms",
  "social",
  "assistant",
  "analyzer",
  "battlezone",
];
/** From the bottom to the top; folders of one layer may know each other. */
const LAYERS = [["assets", "platform"], ["ui"], ["services"], FEATURES, ["app"]];

/** What describes the app to others too lies beside its code. */
const SHARED_RECORDS = ["app.json", "build-settings.json"];

const layerOf = (file) => {
  const folder = relative("src", file).split("/")[0];
  return LAYERS.findIndex((layer) => layer.includes(folder));
};

const wrong = [];
for (const name of readdirSync("src", { recursive: true })) {
  const file = join("src", name);
  if (!/\.tsx?$/.test(file) || /(\.test|testing)\.tsx?$/.test(file)) continue;
  if (layerOf(file) < 0) wrong.push(`${file}: its folder belongs to no layer`);
  for (const [, path] of readFileSync(file, "utf8").matchAll(/(?:from|import) "(\.[^"]+)"/g)) {
    const target = join(dirname(file), path);
    if (SHARED_RECORDS.includes(target)) continue;
    if (!target.startsWith("src/")) wrong.push(`${file} imports ${target}, which isn't the app's`);
    else if (layerOf(target) > layerOf(file)) wrong.push(`${file} imports ${target} above it`);
  }
}
if (wrong.length > 0) {
  console.error(wrong.join("\n"));
  process.exit(1);
}
