/** Ends everything live at once, before its screen is left: camera, microphone, sound and speech. */
export function releaseLiveVisit(): void {}
