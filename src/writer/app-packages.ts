/** The packages under which the app's own texts stand among the captured chats. */
export const WRITER_APP_PACKAGE = "com.kiru.type.writer";
export const ROOMS_APP_PACKAGE = "com.kiru.type.rooms";

const KEYBOARD_PACKAGES = ["ios.keyboard", "com.kiru.type"];

/** Whether a chat was held in the app itself, and so with nobody from a chat app. */
export function isInAppSuggestPackage(appPackage?: string | null): boolean {
  const name = appPackage?.trim() ?? "";
  return KEYBOARD_PACKAGES.includes(name) || name.startsWith("com.kiru.type.");
}
