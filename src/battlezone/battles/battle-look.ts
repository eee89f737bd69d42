import type { BattlePerson } from "../core/battles-client";
import { stan } from "../core/look/stan";

/** The face of a clock's digits. */
export const battleMono = "monospace";

const PLAIN_FRAME = "#3F3A36";

/** The frame of a camera's picture. The accent marks hosts, and among the fighters who stands out. */
export function camBorder(
  isFighter: boolean,
  { is_host }: Pick<BattlePerson, "is_host">,
  standsOut: boolean,
): string {
  const isMarked = isFighter ? standsOut : is_host;
  return isMarked ? stan.lime : PLAIN_FRAME;
}
