import { useCallback, useEffect, useState } from "react";
import { type AvatarId, readProfileAvatar } from "./profile-avatar";

/** The user's face, as it is stored when the screen shows and whenever it is read again. */
export function useProfileAvatar() {
  const [avatar, setAvatar] = useState<AvatarId>(1);
  const read = useCallback(() => readProfileAvatar().then(setAvatar, () => {}), []);
  useEffect(() => {
    void read();
  }, [read]);
  return { avatar, read };
}
