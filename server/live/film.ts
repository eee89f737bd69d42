import { readFileSync } from "node:fs";
import { MediaStreamTrack, RtpHeader, RtpPacket } from "werift";
import type { SentMedia } from "./sent-track";

/** A live room counts the time of its pictures in these. */
const TICKS_A_SECOND = 90_000;
/** What goes into one packet on any network. */
const MOST_BYTES = 1100;

/** The pictures of an IVF file, as they were encoded, and how many of them make a second. */
function readFilm(file: string) {
  const bytes = readFileSync(file);
  const pictures: Buffer[] = [];
  for (let at = bytes.readUInt16LE(6); at < bytes.length; ) {
    const start = at + 12;
    at = start + bytes.readUInt32LE(at);
    pictures.push(bytes.subarray(start, at));
  }
  return { pictures, rate: bytes.readUInt32LE(16) / bytes.readUInt32LE(20) };
}

/** A VP8 picture in parts, each of which says first whether the picture begins with it. */
function partsOf(picture: Buffer): Buffer[] {
  const count = Math.ceil(picture.length / MOST_BYTES);
  return Array.from({ length: count }, (_, at) => {
    const part = picture.subarray(at * MOST_BYTES, (at + 1) * MOST_BYTES);
    return Buffer.concat([Buffer.of(at === 0 ? 0x10 : 0), part]);
  });
}

/** Sends a film over and over, as a camera would. */
export function playFilm(file: string): SentMedia & { stop: () => void } {
  const { pictures, rate } = readFilm(file);
  const media = new MediaStreamTrack({ kind: "video" });
  let next = 0;
  let sequenceNumber = 0;
  let timestamp = 0;
  const showNext = () => {
    timestamp = (timestamp + TICKS_A_SECOND / rate) % 2 ** 32;
    const parts = partsOf(pictures[next] ?? Buffer.of());
    for (const [at, part] of parts.entries()) {
      sequenceNumber = (sequenceNumber + 1) % 2 ** 16;
      const marker = at === parts.length - 1;
      media.writeRtp(new RtpPacket(new RtpHeader({ sequenceNumber, timestamp, marker }), part));
    }
    next = (next + 1) % pictures.length;
  };
  const timer = setInterval(showNext, 1000 / rate);
  return {
    media,
    // Its first picture alone is whole.
    askWhole: () => {
      next = 0;
    },
    stop() {
      clearInterval(timer);
      media.stop();
    },
  };
}
