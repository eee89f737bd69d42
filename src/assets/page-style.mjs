import { readFileSync } from "node:fs";
import { join } from "node:path";

const outfit = readFileSync(join(import.meta.dirname, "fonts/Outfit-Medium.ttf"), "base64");

/** For the pages that drawings are rendered on: words in the app's face, and nothing around. */
export const pageStyle = `<style>
  @font-face { font-family: Outfit; src: url(data:font/ttf;base64,${outfit}) }
  body { margin: 0; font-family: Outfit }
  svg { display: block }
</style>`;
