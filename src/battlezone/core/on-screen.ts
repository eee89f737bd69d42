import { createContext, use } from "react";

/**
 * Whether this part of Vazuva Vive is on screen: not behind Home, another tab or a cover, nor in a cover
 * that is closing. Whatever uses the camera, the microphone, the server or the back button rests without
 * it. Each layer that hides another tells it: `<OnScreen value={…}>`.
 */
export const OnScreen = createContext(false);

export const useOnScreen = (): boolean => use(OnScreen);
