/** A touch of coral over a chip. Opaque: the glow behind it can be bright. */
export const CORAL_TINT = "#672F47";
