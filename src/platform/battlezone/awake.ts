import { onReturn } from "../app-life/app-return";
import { quietly } from "../quietly";
import { battleZoneModule } from "./modules";

const holds = new Set<object>();
let isFollowing = false;

const awake = () => battleZoneModule("BattleZoneAwake");
const acquire = () => quietly(() => awake()?.acquire?.());

/** Keeps the screen on until everybody who asked for it has called the answer. */
export function holdScreenAwake(): () => void {
  if (!isFollowing) {
    isFollowing = true;
    // The phone forgets the hold while another app is in front.
    onReturn(() => {
      if (holds.size > 0) acquire();
    });
  }
  const hold = {};
  holds.add(hold);
  acquire();
  return () => {
    if (holds.delete(hold) && holds.size === 0) quietly(() => awake()?.release?.());
  };
}
