import { LATIN_LETTERS } from "./latin-letters";

/**
 * The script of `romanizeTranscript`, an expression that gives the function. It is text because web
 * pages carry it too, and the phone's engine cannot give the source of a compiled function. Nothing
 * compiles it for older engines, hence the `var` and `function`.
 */
export const ROMANIZE_TRANSCRIPT_SCRIPT = String.raw`(function () {
  var latin = ${JSON.stringify(LATIN_LETTERS)};
  var CANDRABINDU = 0x0901, ANUSVARA = 0x0902, VISARGA = 0x0903;
  var NUKTA = 0x093c, LONG_A = 0x093e, VIRAMA = 0x094d;

  // Letters are parted from their accents, except where that would split an Indian vowel in two.
  // Piece by piece, since engines take hours to sort the marks of one endless word.
  function plainLetters(text) {
    if (!text.normalize) return text;
    return text.replace(/[^]{1,500}(?!\S)|[^]{1,500}/gu, function (piece) {
      return piece.normalize("NFKD").replace(/[\u0900-\u0d7f]+/g, function (letters) {
        return letters.normalize("NFC");
      });
    });
  }

  return function romanizeTranscript(text) {
    var source = plainLetters(text || "");
    var output = [];
    var word = [];
    var consonantAt = -1;

    // The Devanagari code point for a letter of any Indian script, 0 for everything else.
    function letterAt(at) {
      var code = source.charCodeAt(at);
      return code >= 0x0900 && code < 0x0d80 ? 0x0900 + (code % 0x80) : 0;
    }

    // A nasal sign sounds like the consonant after it. Where that stands is remembered, or a long
    // run of signs would be searched anew from each of them.
    function nasalBefore(at) {
      if (consonantAt < at) {
        consonantAt = at;
        while (letterAt(consonantAt) && !latin.consonants[letterAt(consonantAt)]) consonantAt += 1;
      }
      return /^([pb]h?|m|f)$/.test(latin.consonants[letterAt(consonantAt)]) ? "m" : "n";
    }

    function takeTail(at, syllable) {
      for (;; at += 1) {
        var sign = letterAt(at);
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

    function takeVowel(at) {
      var syllable = { base: "", vowel: latin.vowels[letterAt(at)], tail: "", explicit: true };
      word.push(syllable);
      return takeTail(at + 1, syllable);
    }

    function takeConsonant(at) {
      var letter = letterAt(at);
      var syllable = { base: latin.consonants[letter], vowel: "a", tail: "", inherent: true };
      word.push(syllable);
      at += 1;
      if (letterAt(at) === NUKTA) {
        syllable.base = latin.dotted[letter] || syllable.base;
        at += 1;
      }
      var sign = letterAt(at);
      if (sign === VIRAMA || latin.vowelSigns[sign]) {
        syllable.vowel = latin.vowelSigns[sign] || "";
        syllable.inherent = false;
        syllable.explicit = sign !== VIRAMA;
        syllable.longA = sign === LONG_A;
        at += 1;
      }
      return takeTail(at, syllable);
    }

    // A consonant's own "a" is silent at the end of a word and before a written vowel.
    function endWord() {
      word.forEach(function (syllable, place) {
        var next = word[place + 1];
        var silent = syllable.inherent && !syllable.tail && (!next || next.explicit);
        output.push(syllable.base, silent ? "" : syllable.vowel, syllable.tail);
      });
      word = [];
    }

    // Joiners and Arabic vowel marks leave no trace; an Indian sign without its letter neither.
    function takeOther(at) {
      var letter = letterAt(at);
      var character = source.charAt(at);
      var alone = latin.alone[letter || source.charCodeAt(at)];
      if (alone || !(letter || /[\u064b-\u065f\u200b-\u200d\ufeff]/.test(character))) {
        endWord();
        output.push(alone || character);
      }
      return at + 1;
    }

    for (var at = 0; at < source.length; ) {
      if (latin.vowels[letterAt(at)]) at = takeVowel(at);
      else if (latin.consonants[letterAt(at)]) at = takeConsonant(at);
      else at = takeOther(at);
    }
    endWord();
    return output.join("").replace(/[^\x00-\x7f]+/g, "");
  };
})()`;

/** Spoken text in plain ASCII: Indian and Arabic scripts in Latin letters, other scripts left out. */
export const romanizeTranscript: (text: string | null | undefined) => string = new Function(
  `return ${ROMANIZE_TRANSCRIPT_SCRIPT}`,
)();
