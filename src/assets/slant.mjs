// The bare numbers below are places in the tables of a font, as OpenType lays them out.

/** To the right for each step up: as far as browsers lean a font that has no slanted cut. */
const LEAN = 1 / 4;

/**
 * What stays in place, as a share of the font's size: the middle of small letters. Phones cut a text at its width,
 * and letters that lean from their foot would lose the top of the last one.
 */
const MIDDLE = 1 / 4;

/** What the file says of a point. */
const ON_CURVE = 0x01;
const SHORT = { x: 0x02, y: 0x04 };
const REPEATED = 0x08;
/** Of a short step: forwards. Of a long one: left out, as there is none. */
const SAME = { x: 0x10, y: 0x20 };
const OVERLAPS = 0x40;

/** What it says of a part that a glyph takes from another glyph, such as an accent. */
const WORDS = 0x0001;
const IS_PLACED = 0x0002;
const IS_SCALED = 0x00c8;
const MORE_PARTS = 0x0020;
const HAS_HINTS = 0x0100;

/**
 * A TrueType font, slanted. Hints are left out: they would move the points of the upright outlines.
 * Every glyph must have a width of its own, as those of the app's fonts do.
 */
export function slanted(font) {
  const tables = readTables(font);
  const { head, hhea, hmtx, post, name, "OS/2": os2 } = tables;
  const middle = MIDDLE * head.readUInt16BE(18);
  const glyphs = readGlyphs(tables).map((glyph) => slantGlyph(glyph, middle));
  for (const glyph of glyphs) if (isJoined(glyph)) writeBox(glyph, boxOf(glyph, glyphs));
  Object.assign(tables, writeGlyphs(glyphs));
  head.writeInt16BE(0, 50);

  const drawn = glyphs.flatMap((glyph, i) => {
    if (glyph.length === 0) return [];
    const box = boxOf(glyph, glyphs);
    hmtx.writeInt16BE(box.left, 4 * i + 2);
    return { ...box, after: hmtx.readUInt16BE(4 * i) - box.right };
  });
  writeBox(head, around(drawn), 36);
  hhea.writeInt16BE(Math.min(...drawn.map((box) => box.left)), 12);
  hhea.writeInt16BE(Math.min(...drawn.map((box) => box.after)), 14);
  hhea.writeInt16BE(Math.max(...drawn.map((box) => box.right)), 16);

  // The cursor leans too.
  hhea.writeInt16BE(1 / LEAN, 18);
  hhea.writeInt16BE(1, 20);
  hhea.writeInt16BE(lean(0, -middle), 22);
  post.writeInt32BE(Math.round(-Math.atan(LEAN) * (180 / Math.PI) * 0x10000), 4);
  // Italic, and no longer regular.
  head.writeUInt16BE(head.readUInt16BE(44) | 0x02, 44);
  os2.writeUInt16BE((os2.readUInt16BE(62) & ~0x40) | 0x01, 62);
  rename(name, "Regular", "Oblique");
  // It names the weights of the family, one of them "Regular".
  delete tables.STAT;
  return writeTables(tables);
}

function readTables(font) {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, i) => {
    const entry = 12 + 16 * i;
    const start = font.readUInt32BE(entry + 8);
    const table = font.subarray(start, start + font.readUInt32BE(entry + 12));
    return [font.toString("latin1", entry, entry + 4), Buffer.from(table)];
  });
  return Object.fromEntries(entries);
}

function readGlyphs({ head, maxp, loca, glyf }) {
  const start = (i) =>
    head.readInt16BE(50) === 0 ? 2 * loca.readUInt16BE(2 * i) : loca.readUInt32BE(4 * i);
  return Array.from({ length: maxp.readUInt16BE(4) }, (_, i) =>
    glyf.subarray(start(i), start(i + 1)),
  );
}

/** Made of parts that it takes from other glyphs. */
const isJoined = (glyph) => glyph.length > 0 && glyph.readInt16BE(0) < 0;

function slantGlyph(glyph, middle) {
  if (glyph.length === 0) return glyph;
  return isJoined(glyph) ? slantParts(glyph) : slantOutline(glyph, middle);
}

const lean = (x, y) => Math.round(x + y * LEAN);

function slantParts(glyph) {
  const parts = readParts(glyph).map(({ flags, index, x, y }) => {
    if (!(flags & IS_PLACED) || flags & IS_SCALED) throw new Error("A part is more than moved");
    return words((flags | WORDS) & ~HAS_HINTS, index, lean(x, y), y);
  });
  return Buffer.concat([glyph.subarray(0, 10), ...parts]);
}

function readParts(glyph) {
  const parts = [];
  let at = 10;
  do {
    const [flags, index] = [glyph.readUInt16BE(at), glyph.readUInt16BE(at + 2)];
    const isLong = flags & WORDS;
    const x = isLong ? glyph.readInt16BE(at + 4) : glyph.readInt8(at + 4);
    const y = isLong ? glyph.readInt16BE(at + 6) : glyph.readInt8(at + 5);
    parts.push({ flags, index, x, y });
    at += isLong ? 8 : 6;
  } while (parts.at(-1).flags & MORE_PARTS);
  return parts;
}

function slantOutline(glyph, middle) {
  const hints = 10 + 2 * glyph.readInt16BE(0);
  const count = glyph.readUInt16BE(hints - 2) + 1;
  let at = hints + 2 + glyph.readUInt16BE(hints);

  const flags = [];
  while (flags.length < count) {
    const flag = glyph[at++];
    const times = flag & REPEATED ? 1 + glyph[at++] : 1;
    flags.push(...Array(times).fill(flag));
  }
  const places = (axis) => {
    let place = 0;
    return flags.map((flag) => {
      if (flag & SHORT[axis]) place += flag & SAME[axis] ? glyph[at++] : -glyph[at++];
      else if (!(flag & SAME[axis])) {
        place += glyph.readInt16BE(at);
        at += 2;
      }
      return place;
    });
  };
  const left = places("x");
  const y = places("y");
  const x = left.map((place, i) => lean(place, y[i] - middle));

  // Each step as a whole word: that is the plainest of the ways to write it.
  const steps = (places) => words(...places.map((place, i) => place - (places[i - 1] ?? 0)));
  const kinds = Buffer.from(flags.map((flag) => flag & (ON_CURVE | OVERLAPS)));
  const outline = Buffer.concat([glyph.subarray(0, hints), words(0), kinds, steps(x), steps(y)]);
  writeBox(outline, {
    left: Math.min(...x),
    bottom: Math.min(...y),
    right: Math.max(...x),
    top: Math.max(...y),
  });
  return outline;
}

function boxOf(glyph, glyphs) {
  if (!isJoined(glyph)) {
    const [left, bottom, right, top] = [2, 4, 6, 8].map((at) => glyph.readInt16BE(at));
    return { left, bottom, right, top };
  }
  return around(
    readParts(glyph).map(({ index, x, y }) => {
      const { left, bottom, right, top } = boxOf(glyphs[index], glyphs);
      return { left: left + x, bottom: bottom + y, right: right + x, top: top + y };
    }),
  );
}

const around = (boxes) => ({
  left: Math.min(...boxes.map((box) => box.left)),
  bottom: Math.min(...boxes.map((box) => box.bottom)),
  right: Math.max(...boxes.map((box) => box.right)),
  top: Math.max(...boxes.map((box) => box.top)),
});

const writeBox = (to, { left, bottom, right, top }, at = 2) =>
  words(left, bottom, right, top).copy(to, at);

/** With addresses in the short form, which counts in pairs of bytes. */
function writeGlyphs(glyphs) {
  const even = glyphs.map((glyph) => padded(glyph, 2));
  const starts = [0];
  for (const glyph of even) starts.push(starts.at(-1) + glyph.length / 2);
  return { glyf: Buffer.concat(even), loca: words(...starts) };
}

/** Both words must be equally long. */
function rename(names, from, to) {
  const utf16 = (text) => Buffer.from(text, "utf16le").swap16();
  for (let at = names.indexOf(utf16(from)); at >= 0; at = names.indexOf(utf16(from))) {
    utf16(to).copy(names, at);
  }
}

function writeTables(tables) {
  const tags = Object.keys(tables).sort();
  const power = Math.floor(Math.log2(tags.length));
  const range = 16 * 2 ** power;
  tables.head.writeUInt32BE(0, 8);

  let start = 12 + 16 * tags.length;
  const entries = tags.map((tag) => {
    const entry = Buffer.from(`${tag}${"\0".repeat(12)}`, "latin1");
    entry.writeUInt32BE(sum(tables[tag]), 4);
    entry.writeUInt32BE(start, 8);
    entry.writeUInt32BE(tables[tag].length, 12);
    start += padded(tables[tag], 4).length;
    return entry;
  });
  const font = Buffer.concat([
    words(1, 0, tags.length, range, power, 16 * tags.length - range),
    ...entries,
    ...tags.map((tag) => padded(tables[tag], 4)),
  ]);
  const head = entries[tags.indexOf("head")].readUInt32BE(8);
  font.writeUInt32BE((0xb1b0afba - sum(font)) >>> 0, head + 8);
  return font;
}

function sum(table) {
  const whole = padded(table, 4);
  let total = 0;
  for (let at = 0; at < whole.length; at += 4) total = (total + whole.readUInt32BE(at)) >>> 0;
  return total;
}

const padded = (bytes, step) =>
  Buffer.concat([bytes, Buffer.alloc((step - (bytes.length % step)) % step)]);

const words = (...values) => Buffer.from(Uint16Array.from(values).buffer).swap16();
