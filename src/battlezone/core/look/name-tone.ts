import { stage } from "../stage-kit/stage";

const TONES = [stage.lime, stage.ice, stage.pink];

/** Tells people apart on black: the same colour for a name, wherever it stands. */
export function nameTone(name: string): string {
  let sum = 0;
  for (let place = 0; place < name.length; place++) sum += name.charCodeAt(place);
  return TONES[sum % TONES.length];
}
