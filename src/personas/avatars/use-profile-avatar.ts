import { useEffect } from "react";
import { createStore, useStore } from "../../platform/store";
import { onSessionEnd } from "../../services/http/ended-sessions";
import { lastSharedConfig } from "../../services/shared-store/shared-store";
import { type AvatarId, avatarIn, readProfileAvatar, writeProfileAvatar } from "./profile-avatar";

/** As it was last chosen or read: another face would flash whenever a screen opens. */
const lastKnown = createStore<AvatarId | null>(null);

/** Ends when the latest choice is stored, or couldn't be. */
let keeping: Promise<unknown> = Promise.resolve();

onSessionEnd(() => {
  lastKnown.set(null);
  keeping = Promise.resolve();
});

async function read(): Promise<void> {
  const choice = keeping;
  await choice;
  const stored = await readProfileAvatar().catch(() => null);
  if (stored && choice === keeping) lastKnown.set(stored);
}

/** Shows a face wherever the user's is; for now, also when it can't be kept. */
export function chooseAvatar(id: AvatarId): void {
  lastKnown.set(id);
  keeping = writeProfileAvatar(id).catch(() => {});
}

/** The user's face, as it is stored when the screen shows and whenever it is read again. */
export function useProfileAvatar() {
  useEffect(() => {
    void read();
  }, []);
  const avatar = useStore(lastKnown) ?? avatarIn(lastSharedConfig()?.settings_json);
  return { avatar, read };
}
