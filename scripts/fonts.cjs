const { spawnSync } = require("node:child_process");

const quietly = (program, ...args) => {
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  return spawnSync(program, args, { env, encoding: "utf8" });
};

/** Nobody waits long for a machine without a network. */
const BRIEFLY = ["-o", "Acquire::http::Timeout=10", "-o", "Acquire::Retries=0"];

/** Of each package the letters that tell whether a machine has such fonts: "🧡", and one of each Indian script. */
const PACKAGES = [
  ["fonts-noto-color-emoji", ["1f9e1"]],
  ["fonts-noto-ui-core", ["905", "985", "a85", "b85", "c05"]],
];

/** A machine that can't tell counts as without. */
const hasLetter = (code) => Boolean(quietly("fc-list", `:charset=${code}`).stdout);

/**
 * Gives a bare Linux machine, such as a container, the fonts without which a browser draws boxes for emoji and for
 * what people write in Hindi or Tamil. Where that can't be done, there are boxes, and nothing else is worse for it.
 */
function installFonts() {
  if (process.platform !== "linux" || process.getuid() !== 0) return;
  const missing = PACKAGES.filter(([, letters]) => !letters.every(hasLetter));
  if (missing.length === 0) return;
  quietly("apt-get", ...BRIEFLY, "update");
  quietly("apt-get", ...BRIEFLY, "install", "-y", ...missing.map(([name]) => name));
}

module.exports = { installFonts };

if (require.main === module) installFonts();
