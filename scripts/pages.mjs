// Writes the scripts that web pages carry, from the modules that hold their code. The phone's engine
// keeps no source of functions and a minifier renames them, so the texts must be there beforehand. With
// --check nothing is written: it fails when a module has changed since.
import { readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { installPackages } from "./install.mjs";

await installPackages();
const { transformAsync } = await import("@babel/core");
const { build } = await import("vite");

/** Each file with its texts: their names, and the modules beside the file that they are made of. */
const FILES = {
  "src/battlezone/detect/face/page-scripts.ts": {
    MEASURES_LIB: "face-measures.ts",
    BLINK_LIB: "blink-step.ts",
    LAUGH_LIB: "laugh-step.ts",
    LOOK_LIB: "look-step.ts",
    WIDE_LIB: "wide-step.ts",
    WATCH_FACES_SCRIPT: "watch-faces.web.ts",
  },
  // No page carries these yet; they are promised to whoever builds the next one.
  "src/battlezone/detect/gestures/page-scripts.ts": {
    CALL_LIB: "call-hold.ts",
    GESTURE_LIB: "gesture-step.ts",
    HANDS_LIB: "hands-step.ts",
    LEAN_LIB: "lean-step.ts",
    STATUE_LIB: "statue-step.ts",
  },
  "src/personas/voice/page/page-scripts.ts": {
    INTERVIEW_SCRIPT: "interview.web.ts",
  },
  "src/ui/tutorials/page-scripts.ts": {
    PLAY_VIDEO_SCRIPT: "play-video.web.ts",
  },
};

/** A rule runs in any page; what is written for a page alone, in the oldest web view of our phones. */
const targetsOf = (module) => (module.endsWith(".web.ts") ? { chrome: "51" } : { ie: "11" });

/** Keeps the text short: nothing here depends on the finer points that these give up. */
const ASSUMPTIONS = [
  "ignoreFunctionLength",
  "ignoreToPrimitiveHint",
  "mutableTemplateObject",
  "noDocumentAll",
  "setPublicClassFields",
  "setSpreadProperties",
];

/** The module and all that it imports as one script, which declares what the module exports. */
async function scriptOf(module) {
  const [{ output }] = await build({
    configFile: false,
    logLevel: "error",
    resolve: { extensions: [".web.ts", ".ts"] },
    build: {
      write: false,
      minify: false,
      target: "esnext",
      lib: { entry: module, formats: ["es"] },
    },
  });
  const { code } = await transformAsync(output[0].code, {
    configFile: false,
    comments: false,
    presets: [["@babel/preset-env", { modules: false, targets: targetsOf(module) }]],
    // Scripts have no exports; what was exported is declared by its name.
    plugins: [{ visitor: { ExportNamedDeclaration: (path) => path.remove() } }],
    assumptions: Object.fromEntries(ASSUMPTIONS.map((name) => [name, true])),
  });
  // In ASCII the phone keeps a text in half the bytes.
  return code.replace(
    /[^\n -~]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, "0")}`,
  );
}

async function fileOf(folder, modules) {
  const texts = [];
  for (const [name, module] of Object.entries(modules)) {
    const script = await scriptOf(join(folder, module));
    texts.push(`export const ${name} = \`\n${script.replace(/[\\`]|\$\{/g, "\\$&")}\n\`;\n`);
  }
  const note = "// Written by `npm run pages` from the modules beside it: change those.\n";
  return [note, ...texts].join("\n");
}

for (const [file, modules] of Object.entries(FILES)) {
  const text = await fileOf(dirname(file), modules);
  if (!process.argv.includes("--check")) {
    writeFileSync(file, text);
  } else if (readFileSync(file, "utf8") !== text) {
    console.error(`${file} is out of date: \`npm run pages\` writes it anew.`);
    process.exitCode = 1;
  }
}
