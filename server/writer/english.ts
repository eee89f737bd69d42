/** Everyday words of other languages that English hasn't, or only in quotations. */
const FOREIGN_WORDS = `
  ich und nicht bist ist wir das der ein eine einen mit dir mir auf für danke
  je tu est les une pas vous nous suis avec où merci
  que qué el una estoy está estás cómo dónde muy hola quiero
  não uma você estou obrigado obrigada
  kya hai hain hoon nahi nahin raha rahe rahi kar karo kal aaj ghar mujhe tum aap milte kahan kaise
`;

const foreignWords = new Set(FOREIGN_WORDS.trim().split(/\s+/));

/**
 * Whether the rules for English may touch a text. They would turn the German "im" into "I'm", and
 * can't tell a question in Hindi from a statement.
 */
export function isEnglish(text: string): boolean {
  if (/(?!\p{Script=Latin})\p{L}/u.test(text)) return false;
  const words = text.toLowerCase().match(/\p{L}+/gu) ?? [];
  return !words.some((word) => foreignWords.has(word));
}
