/** The digits of a typed or pasted text, as many as the field takes. Keyboards write those of their script. */
export const digitsOf = (text: string, most?: number): string =>
  (text.match(DIGIT) ?? []).map(valueOfDigit).join("").slice(0, most);

const DIGIT = /\p{Nd}/gu;

/** Every script has its ten digits in a row. */
function valueOfDigit(digit: string): number {
  const isDigit = (code: number) => /\p{Nd}/u.test(String.fromCodePoint(code));
  const code = digit.codePointAt(0) ?? 0;
  let value = 0;
  while (value < 9 && isDigit(code - value - 1)) value += 1;
  return value;
}
