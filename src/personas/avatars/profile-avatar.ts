import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { parseSettingsJson, writeSetting } from "../../services/shared-store/settings-json";

/** In the order in which they are offered. Their names follow that order no longer. */
export const PICKER_AVATARS = [
  { id: 1, alt: "Avatar 1" },
  { id: 2, alt: "Avatar 4" },
  { id: 3, alt: "Avatar 2" },
  { id: 4, alt: "Avatar 3" },
] as const;

export type AvatarId = (typeof PICKER_AVATARS)[number]["id"];

/** The face that the user chose on this phone, else the first. */
export function avatarIn(settingsJson = ""): AvatarId {
  const stored = parseSettingsJson(settingsJson).profile_avatar;
  return PICKER_AVATARS.find(({ id }) => id === stored)?.id ?? 1;
}

export const readProfileAvatar = async (): Promise<AvatarId> =>
  avatarIn(await getSharedItem(SHARED_KEYS.settingsJson));

export const writeProfileAvatar = (id: AvatarId) => writeSetting("profile_avatar", id);
