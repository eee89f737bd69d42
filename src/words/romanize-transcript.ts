import { LATIN_LETTERS } from "./latin-letters";

const { vowels, consonants, dotted, vowelSigns, alone } = LATIN_LETTERS;

const CANDRABINDU = 0x0901;
const ANUSVARA = 0x0902;
const VISARGA = 0x0903;
const NUKTA = 0x093c;
const LONG_A = 0x093e;
const VIRAMA = 0x094d;

interface Syllable {
  /** The consonant; "" for a vowel by itself. */
  base: string;
  vowel: string;
  /** Nasal and breathed sounds after the vowel. */
  tail: string;
  /** The vowel is the consonant's own "a". */
  inherent: boolean;
  /** The vowel is written. */
  explicit: boolean;
  longA: boolean;
}

/**
 * Letters are parted from their accents, except where that would split an Indian vowel in two.
 * Piece by piece, since engines take hours to sort the marks of one endless word.
 */
function plainLetters(text: string): string {
  if (!text.normalize) return text;
  return text.replace(/[\s\S]{1,500}(?!\S)|[\s\S]{1,500}(?![\udc00-\udfff])/g, (piece) =>
    piece.normalize("NFKD").replace(/[\u0900-\u0d7f]+/g, (letters) => letters.normalize("NFC")),
  );
}

/**
 * Spoken text in plain ASCII: Indian and Arabic scripts in Latin letters, other scripts left out. Web
 * pages carry it too, so it asks nothing of an engine that old ones lack.
 */
export function romanizeTranscript(text: string | null | undefined): string {
  const source = plainLetters(text || "");
  const output: string[] = [];
  let word: Syllable[] = [];
  let consonantAt = -1;

  /** The Devanagari code point for a letter of any Indian script, 0 for everything else. */
  function letterAt(at: number): number {
    const code = source.charCodeAt(at);
    return code >= 0x0900 && code < 0x0d80 ? 0x0900 + (code % 0x80) : 0;
  }

  /**
   * A nasal sign sounds like the consonant after it. Where that stands is remembered, or a long run
   * of signs would be searched anew from each of them.
   */
  function nasalBefore(at: number): string {
    if (consonantAt < at) {
      consonantAt = at;
      while (letterAt(consonantAt) && !consonants[letterAt(consonantAt)]) consonantAt += 1;
    }
    return /^([pb]h?|m|f)$/.test(consonants[letterAt(consonantAt)]) ? "m" : "n";
  }

  function takeTail(start: number, syllable: Syllable): number {
    for (let at = start; ; at += 1) {
      const sign = letterAt(at);
      if (sign === VISARGA) {
        syllable.tail += "h";
      } else if (sign === CANDRABINDU || sign === ANUSVARA) {
        if (syllable.longA) syllable.vowel = "aa";
        syllable.tail += nasalBefore(at + 1);
      } else {
        return at;
      }
    }
  }

  function takeVowel(at: number): number {
    const vowel = vowels[letterAt(at)];
    const how = { inherent: false, explicit: true, longA: false };
    const syllable = { base: "", vowel, tail: "", ...how };
    word.push(syllable);
    return takeTail(at + 1, syllable);
  }

  function takeConsonant(start: number): number {
    const letter = letterAt(start);
    const how = { inherent: true, explicit: false, longA: false };
    const syllable = { base: consonants[letter], vowel: "a", tail: "", ...how };
    word.push(syllable);
    let at = start + 1;
    if (letterAt(at) === NUKTA) {
      syllable.base = dotted[letter] || syllable.base;
      at += 1;
    }
    const sign = letterAt(at);
    if (sign === VIRAMA || vowelSigns[sign]) {
      syllable.vowel = vowelSigns[sign] || "";
      syllable.inherent = false;
      syllable.explicit = sign !== VIRAMA;
      syllable.longA = sign === LONG_A;
      at += 1;
    }
    return takeTail(at, syllable);
  }

  /** A consonant's own "a" is silent at the end of a word and before a written vowel. */
  function endWord() {
    word.forEach((syllable, place) => {
      const next = word[place + 1];
      const silent = syllable.inherent && !syllable.tail && (!next || next.explicit);
      output.push(syllable.base, silent ? "" : syllable.vowel, syllable.tail);
    });
    word = [];
  }

  /** Joiners and Arabic vowel marks leave no trace; an Indian sign without its letter neither. */
  function takeOther(at: number): number {
    const letter = letterAt(at);
    const character = source.charAt(at);
    const latin = alone[letter || source.charCodeAt(at)];
    if (latin || !(letter || /[\u064b-\u065f\u200b-\u200d\ufeff]/.test(character))) {
      endWord();
      output.push(latin || character);
    }
    return at + 1;
  }

  for (let at = 0; at < source.length; ) {
    if (vowels[letterAt(at)]) at = takeVowel(at);
    else if (consonants[letterAt(at)]) at = takeConsonant(at);
    else at = takeOther(at);
  }
  endWord();
  return output.join("").replace(/[\u0080-\uffff]+/g, "");
}
