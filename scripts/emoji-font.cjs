const { spawnSync } = require("node:child_process");

const quietly = (program, ...args) => {
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  return spawnSync(program, args, { env, encoding: "utf8" });
};

/** Nobody waits long for a machine without a network. */
const BRIEFLY = ["-o", "Acquire::http::Timeout=10", "-o", "Acquire::Retries=0"];

/** Whether some font of the machine has "🧡"; a machine that can't tell counts as without. */
const hasEmojiFont = () => Boolean(quietly("fc-list", ":charset=1f9e1").stdout);

/**
 * Gives a bare Linux machine, such as a container, the font without which a browser draws boxes for
 * emoji. Where that can't be done, there are boxes, and nothing else is worse for it.
 */
function installEmojiFont() {
  if (process.platform !== "linux" || process.getuid() !== 0 || hasEmojiFont()) return;
  quietly("apt-get", ...BRIEFLY, "update");
  quietly("apt-get", ...BRIEFLY, "install", "-y", "fonts-noto-color-emoji");
}

module.exports = { installEmojiFont };

if (require.main === module) installEmojiFont();
