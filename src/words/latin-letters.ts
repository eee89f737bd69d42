type LatinByCode = Readonly<Record<number, string>>;
type LetterKind = "vowels" | "consonants" | "dotted" | "vowelSigns" | "alone";

/** Latin for neighbouring code points, the first of them named; "-" stands for one without Latin. */
function latinFrom(first: number, latin: string): LatinByCode {
  const letters: Record<number, string> = {};
  latin.split(" ").forEach((text, place) => {
    if (text !== "-") letters[first + place] = text;
  });
  return letters;
}

/** The full stops of India. */
const DANDA = 0x0964;
const DOUBLE_DANDA = 0x0965;

const DIGITS = "0 1 2 3 4 5 6 7 8 9";

/**
 * What the letters of India and of the Arabic script sound like, by code point. The nine scripts of
 * India order their letters alike, so the Devanagari code points stand for all of them.
 */
export const LATIN_LETTERS: Readonly<Record<LetterKind, LatinByCode>> = {
  vowels: latinFrom(0x0905, "a aa i i u u ri - e e e ai o o o au"),
  consonants: {
    ...latinFrom(0x0915, "k kh g gh ng ch chh j jh ny t th d dh n t th d dh n n"),
    ...latinFrom(0x092a, "p ph b bh m y r r l l l v sh sh s h"),
    ...latinFrom(0x0958, "q kh gh z r rh f y"),
  },
  /** Consonants that a dot below (nukta) turns into another sound. */
  dotted: {
    ...latinFrom(0x0915, "q kh gh"),
    ...latinFrom(0x091c, "z"),
    ...latinFrom(0x0921, "r rh"),
    ...latinFrom(0x092b, "f"),
  },
  vowelSigns: {
    ...latinFrom(0x093e, "a i i u u ri ri e e e ai o o o au"),
    ...latinFrom(0x0962, "l l"),
  },
  /** Characters that belong to no syllable and end the word before them. */
  alone: {
    ...latinFrom(0x0950, "om"),
    [DANDA]: ". ",
    [DOUBLE_DANDA]: ". ",
    ...latinFrom(0x0966, DIGITS),
    ...latinFrom(0x060c, ","),
    ...latinFrom(0x061b, ";"),
    ...latinFrom(0x061f, "?"),
    ...latinFrom(0x0622, "a a o e y a b h t s j h kh d z r z s sh s z t z a gh"),
    ...latinFrom(0x0641, "f q k l m n - o a y"),
    ...latinFrom(0x0660, DIGITS),
    ...latinFrom(0x0670, "a"),
    ...latinFrom(0x0679, "t"),
    ...latinFrom(0x067e, "p"),
    ...latinFrom(0x0686, "ch"),
    ...latinFrom(0x0688, "d"),
    ...latinFrom(0x0691, "r"),
    ...latinFrom(0x0698, "zh"),
    ...latinFrom(0x06a9, "k"),
    ...latinFrom(0x06af, "g"),
    ...latinFrom(0x06ba, "n"),
    ...latinFrom(0x06be, "h"),
    ...latinFrom(0x06c0, "h h h h"),
    ...latinFrom(0x06cc, "i"),
    ...latinFrom(0x06d2, "e e . e"),
    ...latinFrom(0x06f0, DIGITS),
  },
};
