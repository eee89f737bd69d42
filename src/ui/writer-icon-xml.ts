/** One path for each stroke, on a grid of 24. */
const STROKES = {
  pencil: ["M16.5 3.5l4 4L8 20l-5 1 1-5z", "M13.8 6.2l4 4", "M14 21h7"],
  grammar: ["M3 17L8 4", "M8 4l5 13", "M4.8 12.5h6.4", "M13.5 18l2.5 2.5 5-5.5"],
  rewrite: [
    "M4.1 10.8A8 8 0 0 1 18.8 7.6",
    "M19 3.2v4.4h-4.4",
    "M19.9 13.2A8 8 0 0 1 5.2 16.4",
    "M5 20.8v-4.4h4.4",
  ],
  rephrase: ["M3 6h18", "M3 12h10", "M12 18h9", "M18 15l3 3-3 3"],
  translate: [
    "M9 6h12",
    "M15 3v3",
    "M12 6c.8 4 3.8 7.2 8.5 8.5",
    "M3 21l4.5-10L12 21",
    "M4.8 17h5.4",
  ],
  detect: [
    "M4 8V5a1 1 0 0 1 1-1h3",
    "M16 4h3a1 1 0 0 1 1 1v3",
    "M20 16v3a1 1 0 0 1-1 1h-3",
    "M8 20H5a1 1 0 0 1-1-1v-3",
    "M12 7.8L13.1 10.7L16.2 10.8L13.8 12.8L14.6 15.8L12 14.1L9.4 15.8L10.2 12.8L7.8 10.8L10.9 10.7z",
  ],
  humanize: [
    "M12 2.4L13.3 5.6L16.8 5.9L14.1 8.1L14.9 11.4L12 9.6L9.1 11.4L9.9 8.1L7.2 5.9L10.7 5.6z",
    "M4 21c.8-4 3.8-6 8-6s7.2 2 8 6",
  ],
  image: [
    "M5 4h14a1 1 0 0 1 1 1v14a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z",
    "M10.2 8.8a1.5 1.5 0 1 1-3 0 1.5 1.5 0 0 1 3 0z",
    "M4 17l4.5-4 3 3 4-5L20 15.5",
  ],
  search: ["M17 10.5a6.5 6.5 0 1 1-13 0 6.5 6.5 0 0 1 13 0z", "M15.2 15.2l5.3 5.3"],
  curatorix: [
    "M4 4h6.5v6.5H4z",
    "M13.5 4H20v6.5h-6.5z",
    "M4 13.5h6.5V20H4z",
    "M13.5 13.5H20V20h-6.5z",
  ],
  rooms: [
    "M12 8a3.3 3.3 0 1 1-6.6 0A3.3 3.3 0 0 1 12 8z",
    "M2.7 20c.4-3.8 2.6-5.7 6-5.7s5.6 1.9 6 5.7",
    "M19.3 9.4a2.4 2.4 0 1 1-4.8 0 2.4 2.4 0 0 1 4.8 0z",
    "M17 14.6c2.6 0 4.1 1.6 4.4 4.6",
  ],
  chats: [
    "M6.5 4h11A2.5 2.5 0 0 1 20 6.5v7a2.5 2.5 0 0 1-2.5 2.5H8.5L4 20.5v-14A2.5 2.5 0 0 1 6.5 4z",
    "M8 8.3h8",
    "M8 11.8h5",
  ],
};

const ICONS = new Map(Object.entries(STROKES));
const PLUS = ["M12 5v14", "M5 12h14"];

/** The text of a writer tool's icon, drawn in lines of one colour; a plus for any other name. */
export function writerIconXml(name: string, color: string): string {
  const line = `fill="none" stroke="${color}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"`;
  const strokes = (ICONS.get(name) ?? PLUS).map((path) => `<path d="${path}" ${line}/>`);
  return `<svg width="24" height="24" viewBox="0 0 24 24" fill="none">${strokes.join("")}</svg>`;
}
