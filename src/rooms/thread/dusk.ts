/** Lies on the glow behind a thread: that shines through, and small words need no plates of their own. */
export const dusk = "rgba(46, 28, 66, 0.74)";
