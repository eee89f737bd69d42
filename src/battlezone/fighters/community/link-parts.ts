/** What ends an address but belongs to the sentence around it. */
const ADDRESS = /(https?:\/\/\S*[^\s),.;!?])/i;

/** Cuts a text into words and web addresses. */
export const linkParts = (text: string): { text: string; isAddress: boolean }[] =>
  text
    .split(ADDRESS)
    .map((part, place) => ({ text: part, isAddress: place % 2 === 1 }))
    .filter((part) => part.text !== "");
