/**
 * Samples per second of the speech made here. `speak` gives each run of vowels and each
 * punctuation mark a slot of equal length, and `hum` fills the vowel slots; those of the marks
 * stay at zero and are heard as pauses.
 */
export const SPEECH_RATE = 24_000;

/** Where the throat makes each vowel loud, in hertz. */
const VOWELS: Record<string, [low: number, high: number]> = {
  a: [750, 1250],
  e: [500, 1850],
  i: [310, 2250],
  o: [480, 900],
  u: [330, 800],
  y: [310, 2100],
};

/** A voice without consonants: it hums the vowels of a text to the melody of a sentence. */
export function speak(text: string, secondsPerSyllable: number): Int16Array {
  const sounds = text.toLowerCase().match(/[aeiouy]+|[.,!?]/g) ?? [];
  const length = Math.round(secondsPerSyllable * SPEECH_RATE);
  const samples = new Int16Array(sounds.length * length);
  sounds.forEach((sound, at) => {
    const vowel = VOWELS[sound[0] ?? ""];
    // A question rises over its last three slots, of which the mark itself is one: "How are you?"
    // has the slots o, a, e, you and ?, and rises from e.
    const rises = text.endsWith("?") && at > sounds.length - 4;
    const pitch = (rises ? 240 : 200 - (30 * at) / sounds.length) + 15 * Math.sin(at * 2.3);
    if (vowel) samples.set(hum(vowel, pitch, length), at * length);
  });
  return samples;
}

function hum(vowel: [number, number], pitch: number, length: number): Int16Array {
  const overtones = Array.from({ length: 14 }, (_, at) => {
    const frequency = pitch * (at + 1);
    const [low, high] = vowel.map((loud) => 1 / (1 + ((frequency - loud) / 130) ** 2));
    return { step: (2 * Math.PI * frequency) / SPEECH_RATE, loudness: 5000 * (low + 0.5 * high) };
  });
  return Int16Array.from({ length }, (_, at) => {
    // Starts at zero and fades out again, so that syllables meet without a click.
    const swell = Math.sin((Math.PI * at) / length) ** 0.7;
    return (
      swell * overtones.reduce((sum, tone) => sum + tone.loudness * Math.sin(tone.step * at), 0)
    );
  });
}
