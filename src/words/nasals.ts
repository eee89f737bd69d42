/**
 * India's scripts write the nasal before a consonant in two ways, "हिंदी" and "हिन्दी", and order their letters alike:
 * each row of consonants ends with its own nasal.
 */
const FULL_NASAL =
  /([\u0900-\u0d7f])[\u094d\u09cd\u0acd\u0b4d\u0c4d\u0ccd\u0d4d](?=([\u0900-\u0d7f]))/g;
const DOT = /[\u0902\u0982\u0a82\u0b02\u0c02\u0c82\u0d02](?=([\u0900-\u0d7f]))/g;

/** Places of letters and signs in their script. */
const PLACES = 0x80;
const DOT_PLACE = 0x02;
const VIRAMA_PLACE = 0x4d;

/** The last letter of the consonant's row; that of "त" also stands before "श", "ष" and "स". */
function nasalBefore(consonant: string): string | undefined {
  const place = consonant.charCodeAt(0) % PLACES;
  const rowEnds = [0x19, 0x1e, 0x23, 0x28, 0x2e];
  const nasal =
    place >= 0x36 && place <= 0x38 ? 0x28 : rowEnds.find((end) => place > end - 5 && place <= end);
  return nasal ? signLike(consonant, nasal) : undefined;
}

const signLike = (letter: string, place: number): string => {
  const code = letter.charCodeAt(0);
  return String.fromCharCode(code - (code % PLACES) + place);
};

/** "हिन्दी" as "हिंदी". */
export const withNasalDots = (text: string): string =>
  text.replace(FULL_NASAL, (written, nasal: string, next: string) =>
    nasal === nasalBefore(next) ? signLike(next, DOT_PLACE) : written,
  );

/** "हिंदी" as "हिन्दी". */
export const withFullNasals = (text: string): string =>
  text.replace(DOT, (dot, next: string) => {
    const nasal = nasalBefore(next);
    return nasal ? nasal + signLike(next, VIRAMA_PLACE) : dot;
  });
