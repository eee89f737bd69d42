import { PLAYERS } from "../../src/battlezone/detect/testing/scripted-player";
import { useStore } from "../../src/platform/store";
import { type CameraPlayer, cameraPlayer } from "../camera/camera-player";
import type { ReachPhone } from "./PhoneFrame";

const CHOICES = [
  ...(Object.keys(PLAYERS) as CameraPlayer[]),
  "A detector that won't load",
  "My camera",
] satisfies CameraPlayer[];

/** Whom the camera sees in the games of Vazuva Vive. */
export function BeforeCamera({ reach }: { reach: ReachPhone }) {
  const { name } = useStore(cameraPlayer);
  return (
    <form aria-labelledby="before-camera">
      <h2 id="before-camera">Before the phone's camera</h2>
      <label>
        Who is there
        <select
          value={name}
          onChange={(event) => {
            const chosen = event.target.value as CameraPlayer;
            cameraPlayer.set({ name: chosen });
            reach((phone) => phone.playForCamera(chosen));
          }}
        >
          {CHOICES.map((choice) => (
            <option key={choice}>{choice}</option>
          ))}
        </select>
      </label>
      <p className="note">
        With “My camera” your own body is judged. Its pictures don't leave this page.
      </p>
    </form>
  );
}
