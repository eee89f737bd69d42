import { coral, cream, ink, plum, sun, violet } from "./colours.mjs";
import { scene } from "./scene.mjs";
import { box, line, lit, place } from "./shapes.mjs";

/** When each part begins, in seconds. The clip starts and ends with the clean line. */
const SENDS = 0.9;
const ANSWER = 2;
const TYPES = 2.7;
const DOUBTS = 4.7;
const FIXES = 5.2;
const CLEANS = 5.4;
export const SECONDS = 7.4;

const LETTER_SECONDS = 0.07;
const WORD_SECONDS = 0.15;

/** Each word as it is typed and as it is sent, in the lines that they fill. */
const LINES = [
  ["hey Hey,", "cn can", "u you", "snd send"],
  ["teh the", "file file", "tmrw tomorrow?"],
];
const TYPED = LINES.flat()
  .map((word) => word.split(" ")[0])
  .join(" ");

/** From a message to the one that answers the answer to it. */
const NEXT = 250;
/** A message behind the field, from which it comes out when it is sent. */
const UNSENT = 16;

/** How far a move has come, from 0 to 1; it slows down towards its end. */
const moved = (time, from, seconds) =>
  1 - (1 - Math.min(1, Math.max(0, (time - from) / seconds))) ** 3;

const text = (words, x, y, size, fill = cream[0], anchor = "start") =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="${anchor}">${words}</text>`;

/** A control under a finger: smaller, for a moment. */
const pressed = (time, from) => ({ scale: time >= from && time < from + 0.2 ? 0.9 : 1 });

/** A word that stands in the field before it is sent, or as far as it is typed since. */
function word([typed, clean], letters, time, cleanedAt) {
  if (time < SENDS || time >= cleanedAt + 0.3) return clean;
  if (time >= cleanedAt) return `<tspan fill="${coral[1]}">${clean}</tspan>`;
  const shown = typed.slice(0, Math.max(0, letters));
  if (time < DOUBTS || typed === clean) return shown;
  // The wave has the colour of the element that asks for it.
  return `<tspan fill="${coral[0]}" style="text-decoration: underline wavy 3px"><tspan fill="${plum[1]}">${shown}</tspan></tspan>`;
}

function field(time) {
  let letters = Math.floor((time - TYPES) / LETTER_SECONDS);
  let cleanedAt = CLEANS;
  const lines = LINES.map((words) => {
    const shown = words.map((pair) => {
      const [typed, clean] = pair.split(" ");
      const now = word([typed, clean], letters, time, cleanedAt);
      letters -= typed.length + 1;
      cleanedAt += WORD_SECONDS;
      return now;
    });
    return shown.join(" ").trimEnd();
  });
  const caret = `<tspan fill="${coral[0]}" dx="2">|</tspan>`;
  const current = lines[1] ? 1 : 0;
  return lines
    .map((shown, i) => text(shown + (i === current ? caret : ""), -272, 43 + i * 62, 48, plum[1]))
    .join("");
}

const theirs = (y) =>
  lit(box(-304, y, 366, 70, 35), plum, 5) + text("The file is almost done!", -274, y + 43, 29);

/** What was said so far moves up when the next message comes in, from behind the field. */
function chat(time) {
  const mine = `${lit(box(-6, 0, 310, 100, 35), coral, 5)}
    ${text("Hey, can you send", 24, 42, 30)}${text("the file tomorrow?", 24, 77, 30)}`;
  const sent = UNSENT - 166 * moved(time, SENDS, 0.5);
  const messages = [
    theirs(UNSENT - 2 * NEXT),
    place(mine, 0, UNSENT - 166 - NEXT),
    theirs(UNSENT - NEXT),
    place(mine, 0, sent),
    theirs(UNSENT),
  ].join("");
  return place(messages, 0, -NEXT * moved(time, ANSWER, 0.6));
}

const KEYS = ["qwertyuiop", "asdfghjkl", "zxcvbnm", " "].flatMap((row, y) =>
  [...row].map((letter, x) => [letter, (x - row.length / 2) * 63, 238 + y * 73]),
);

function key([letter, x, y], letterDown) {
  const isDown = letter === letterDown;
  const outline = letter === " " ? box(-165, y, 330, 62, 12) : box(x + 4, y, 55, 62, 12);
  return (
    lit(outline, isDown ? sun : violet, 5) +
    text(letter, x + 29, y + 39, 32, isDown ? ink : cream[0], "middle")
  );
}

const chip = (label, width, tone) =>
  lit(box(-width / 2, -31, width, 62, 31), tone, 5) + text(label, -2, 8, 30, cream[0], "middle");

/** The writer at work, at a time of the clip. Wide cards show only its lower part, from the field on. */
export function writerActivity(time) {
  const letterDown = TYPED[Math.floor((time - TYPES) / LETTER_SECONDS)];
  const send =
    lit(box(-33, -33, 66, 66, 33), coral, 5) + line("M-3 14V-16M-15 -5L-3 -17L9 -5", cream[0], 7);
  return scene(
    720,
    1080,
    `${chat(time)}
    ${lit(box(-310, -30, 620, 160, 44), cream, 8)}
    ${field(time)}
    ${place(send, 252, 80, pressed(time, SENDS - 0.2))}
    ${lit(box(-400, 146, 800, 500, 44), plum, 8)}
    ${place(chip("Fix", 150, coral), -222, 190, pressed(time, FIXES))}
    ${place(chip("Rewrite", 190, violet), -30, 190)}
    ${place(chip("Translate", 210, violet), 192, 190)}
    ${KEYS.map((each) => key(each, letterDown)).join("")}`,
  );
}
