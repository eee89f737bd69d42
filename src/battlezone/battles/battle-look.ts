import type { BattlePerson } from "../core/clients/battles-client";
import { stage } from "../core/stage-kit/stage";

/** The face of a clock's digits. */
export const battleMono = "monospace";

/** The frame of a camera's picture. The accent marks hosts, and among the fighters who stands out. */
export function camBorder(
  isFighter: boolean,
  { is_host }: Pick<BattlePerson, "is_host">,
  standsOut: boolean,
): string {
  const isMarked = isFighter ? standsOut : is_host;
  return isMarked ? stage.lime : stage.line;
}
