/** The phone draws with the faces that the app ships. */
export function loadWebFonts(_id: string, _families: readonly string[]): void {}
