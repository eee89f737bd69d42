import first from "./portrait-1.jpg";
import second from "./portrait-2.jpg";
import third from "./portrait-3.jpg";
import fourth from "./portrait-4.jpg";

/** Faces for people without a photo. Who gets which goes by their number, so their order stays. */
export const stitchPortraits = [first, second, third, fourth];
