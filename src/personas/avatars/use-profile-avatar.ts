import { useEffect } from "react";
import { createStore, useStore } from "../../platform/store";
import { onSessionEnd } from "../../services/http/ended-sessions";
import { type AvatarId, readProfileAvatar } from "./profile-avatar";

/** As it was last read: another face would flash whenever a screen opens. */
const lastRead = createStore<AvatarId>(1);
onSessionEnd(() => lastRead.set(1));

const read = () => readProfileAvatar().then(lastRead.set, () => {});

/** The user's face, as it is stored when the screen shows and whenever it is read again. */
export function useProfileAvatar() {
  useEffect(() => {
    void read();
  }, []);
  return { avatar: useStore(lastRead), read };
}
