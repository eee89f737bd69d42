export const ink = "#1C1626";
export const white = "#FFFFFF";

/** Each tone as it looks [in the light, in the shade]. */
export const coral = ["#FF4D6D", "#D42C56"];
export const sun = ["#FFB703", "#EB9500"];
export const lavender = ["#E0AAFF", "#BF88E4"];
export const leaf = ["#7FB069", "#5B8A49"];
export const cream = ["#F7F2EA", "#CDBFD6"];
export const plum = ["#43345E", "#2C2142"];
export const violet = ["#65528A", "#322548"];

export const honey = ["#E3A071", "#C07A50"];
export const umber = ["#B9744F", "#93543A"];
export const cocoa = ["#8A5038", "#683827"];
export const raven = ["#3B2440", "#24152B"];

/** The tone of what lies wholly in the shade. */
export const shaded = ([, shade]) => [shade, shade];
