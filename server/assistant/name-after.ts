/** Accounts, amounts and hours stand where names do. */
const NO_NAME = String.raw`(?:a\/c|ac|acct|account|your|you|card|rs|inr)\b|₹|x+\d|\d+[:.]`;
const NAME = String.raw`(?:(?:dr|mrs?|ms|st)\. )?[\p{L}\d](?:[^\s.,;:()]|[.](?=\S)| )*?`;
/** How the sentence goes on. */
const AFTER = String.raw` (?:on|via|using|from|through|by|ref|upi|for|has|was|is|will|credited)\b| ?[.,;:()-](?: |$)| ?$`;

/** The name that a bank or a shop writes after one of these words; "" when there is none. */
export function nameAfter(lead: string, text: string): string {
  const named = new RegExp(
    String.raw`(?:\b|(?=;))(?:${lead}) (?!${NO_NAME})(${NAME})(?=${AFTER})`,
    "iu",
  );
  const name = named.exec(text)?.[1] ?? "";
  return name.replace(/\p{Lu}{2,}/gu, (word) => word.charAt(0) + word.slice(1).toLowerCase());
}
