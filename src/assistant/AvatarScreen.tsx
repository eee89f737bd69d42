import type { Session } from "../services/http/session";

export interface AvatarScreenProps extends Session {
  /** The user's picture in the assistant, "" for none. */
  portraitUri: string;
  onPortrait: (image: string) => void;
  onBack: () => void;
}

/** Makes the user a picture for the assistant. */
export function AvatarScreen(_: AvatarScreenProps) {
  return null;
}
