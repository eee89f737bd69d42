/*
 * Sets the drawn K and the outlines of the other letters side by side, then moves the whole line
 * so that its middle is the origin.
 */
import { mark } from "./mark.mjs";

/** The letters after the K: width, and outline from 42 above to 42 below the middle. */
const LETTERS = [
  [22, "M0 -42H22V42H0Z"],
  [
    64,
    "M0 -42H34C53 -42 63 -32 63 -15C63 -3 57 6 47 10L65 42H40L26 13H22V42H0ZM22 -23V-6H32C38 -6 41 -9 41 -14.5C41 -20 38 -23 32 -23Z",
  ],
  [
    68,
    "M0 -42H22V7C22 18 26 23 34 23C42 23 46 18 46 7V-42H68V8C68 31 55 43.5 34 43.5C13 43.5 0 31 0 8Z",
  ],
  [22, ""],
  [62, "M2 -42H61V-24L29 22H61V42H0V24L32 -22H2Z"],
  [
    84,
    "M42 -43.5C67 -43.5 84 -25 84 0C84 25 67 43.5 42 43.5C17 43.5 0 25 0 0C0 -25 17 -43.5 42 -43.5ZM42 -22.5C30 -22.5 22.5 -13 22.5 0C22.5 13 30 22.5 42 22.5C54 22.5 61.5 13 61.5 0C61.5 -13 54 -22.5 42 -22.5Z",
  ],
  [50, "M0 -42H22V22H51V42H0Z"],
  [61, "M0 -42H61V-22H41.5V42H19.5V-22H0Z"],
];
const SPACE = 10;
const K_END = 48;

/** "KIRU ZOLT" in one line around the origin, about 600 wide. */
export function wordmark({ bolt, letter }) {
  // The right edge of what is set so far. The first letter starts at 48 + 10 = 58 and moves it to
  // 80, so the next starts at 90.
  let x = K_END;
  const letters = LETTERS.map(([width, path]) => {
    const placed = `<path d="${path}" transform="translate(${x + SPACE} 0)"/>`;
    x += SPACE + width;
    return placed;
  });
  // Centres the span from -40 to x: x ends at 561, so the shift is -260.5 and the line reaches
  // 300.5 to each side.
  return `<g transform="translate(${(40 - x) / 2} 0)">
    ${mark({ bolt, letter })}
    <g fill="${letter}" fill-rule="evenodd" transform="skewX(-12)">${letters.join("")}</g>
  </g>`;
}
