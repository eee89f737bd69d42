/** A piece of shown text; only links have an `href`. */
export type LinkRun = { text: string; href?: string };

// One address can hold another behind a "/" or a "=".
const BEFORE_ADDRESS = /(?<![/=])(?=https?:\/\/)/i;

// A browser copies signs beyond ASCII as codes: "。", "…" and "🔥" belong to the words. So does "を" right
// behind a Latin letter, as not every script has blanks.
const ADDRESS = /https?:\/\/(?:[!#-;=?-~\p{Lu}\p{Ll}\p{M}\p{N}]|(?<![a-z\d])[\p{Lo}\p{Lm}])+/iu;

// Some browsers copy an address as they show it, like "https://ja.example/wiki/JR東日本". It ends its line then,
// as apps share a title and its link.
const SHOWN_ADDRESS =
  /^https?:\/\/(?:(?!(?<=[a-z\d])\p{Script=Hiragana})[!#-;=?-~\p{L}\p{M}\p{N}]|[’–・](?=\p{L}))+(?=[^\S\n]*(?:\n|$))/iu;

/** Cuts a text into words and the web addresses between them. */
export const wordsAndLinks = (text: string): LinkRun[] =>
  text
    .split(BEFORE_ADDRESS)
    .flatMap((piece) => {
      const found = SHOWN_ADDRESS.exec(piece) ?? ADDRESS.exec(piece);
      const href = withoutSentence(found?.[0] ?? "");
      const start = piece.indexOf(href);
      const after = piece.slice(start + href.length);
      return [{ text: piece.slice(0, start) }, { text: href, href }, { text: after }];
    })
    .filter((run) => run.text !== "");

const CLOSING: Partial<Record<string, string>> = { "(": ")", "[": "]", "{": "}" };

/** An address up to a bracket that was opened before it, and without the marks at its end. */
function withoutSentence(address: string): string {
  const open: (string | undefined)[] = [];
  let length = 0;
  for (const [at, sign] of address.split("").entries()) {
    if (CLOSING[sign]) open.push(CLOSING[sign]);
    else if (")]}".includes(sign) && open.pop() !== sign) break;
    else if (!".,;:!?*'`".includes(sign)) length = at + 1;
  }
  return length > address.indexOf("//") + 2 ? address.slice(0, length) : "";
}

/** The first web address in a text, without the sentence around it; "" when there is none. */
export const firstWebAddress = (text: string): string =>
  wordsAndLinks(text).find((run) => run.href)?.text ?? "";

/** An address without its "https://": "youtu.be/x", but not "Dr.Rao/Asha". */
const BARE_ADDRESS = /(?<![^\s\p{P}]|[\w./@-])(?:[Ww]ww\.\S+\.|\w[a-z\d.-]*\.[a-z]{2,}\/)\S+/u;

/** The web address that a text is, also without its "https://". */
export const bareAddress = (text: string): string =>
  BARE_ADDRESS.exec(text)?.[0] === text ? firstWebAddress(`https://${text}`) : "";

/**
 * What somebody typed where a link belongs, with the "https://" that they left out. Among the words of other texts
 * "Node.js/React" would become one, too.
 */
export const withWholeAddress = (typed: string): string =>
  firstWebAddress(typed) ? typed : typed.replace(BARE_ADDRESS, "https://$&");

/** What stands beside a web address, "" for brackets, marks and signs that don't show. */
const wordsBeside = (text: string): string => (/[\p{L}\p{N}\p{So}]/u.test(text) ? text.trim() : "");

/** Without the marks that close an address, up to the first blank: "” watch it", "… so good". */
const afterAddress = (text: string): string => text.replace(/^[^\s\p{L}\p{N}\p{S}]+(?=\s)/u, "");

/** What was typed or pasted around an address. A sentence would make no sense without it. */
export function wordsAround(url: string, text: string): string {
  const start = text.indexOf(url);
  const before = wordsBeside(text.slice(0, start));
  const after = wordsBeside(afterAddress(text.slice(start + url.length)));
  return before && after ? text.trim() : before || after;
}

/** What a text says besides its web addresses. */
export const withoutLinks = (text: string): string =>
  wordsBeside(
    wordsAndLinks(text)
      .map((run, at) => (run.href ? "" : at > 0 ? afterAddress(run.text) : run.text))
      .join(""),
  );

/** Whether a text begins with a web address. */
export const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text);
