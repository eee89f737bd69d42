import { Easing } from "react-native";

export const SLIDE_MS = 240;
export const CLOSE_MS = 220;
export const FADE_MS = 140;
export const easeOut = Easing.out(Easing.poly(4));
