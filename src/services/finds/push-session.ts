import { anybodyAt } from "../http/session";

/**
 * With whom this device is registered for push. It stands apart from the registration, because the
 * clients send the token with every request. It outlives a sign-out, until the next registration.
 */
export const pushSession = {
  session: anybodyAt(""),
  userId: "",
  /** The device's own; "" until one is known. */
  token: "",
};

/** Remembers who is signed in, so that nobody is told of their own doings. */
export function setRoomPushUserId(userId: string): void {
  pushSession.userId = userId.trim();
}
