import { onReturn } from "../app-life/app-return";
import { quietly } from "../quietly";
import { battleZoneModule } from "./modules";

let holds = 0;
let isFollowing = false;

const awake = () => battleZoneModule("BattleZoneAwake");
const acquire = () => quietly(() => awake()?.acquire?.());

/** Keeps the screen on until everybody who asked for it has called the answer. */
export function holdScreenAwake(): () => void {
  if (!isFollowing) {
    isFollowing = true;
    // The phone forgets the hold while another app is in front.
    onReturn(() => {
      if (holds > 0) acquire();
    });
  }
  holds += 1;
  acquire();
  let isHeld = true;
  return () => {
    if (!isHeld) return;
    isHeld = false;
    holds -= 1;
    if (holds === 0) quietly(() => awake()?.release?.());
  };
}
