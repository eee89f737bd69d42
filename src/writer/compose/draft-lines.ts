/** A draft that is written line by line: only its last line, the active one, can be edited. */

const breakAt = (draft: string) => draft.lastIndexOf("\n");

export const activeLine = (draft: string): string => draft.slice(breakAt(draft) + 1);

export const earlierLines = (draft: string): string[] => draft.split("\n").slice(0, -1);

export const withActiveLine = (draft: string, text: string): string =>
  draft.slice(0, breakAt(draft) + 1) + text;

export const withNewLine = (draft: string): string => `${draft}\n`;

/** Goes back to the line above, once the active one is empty. */
export const withoutEmptyLine = (draft: string): string => draft.replace(/\n$/, "");
