/** Whether a text is a web page, or a piece of one. */
export const isWebPage = (text: string): boolean => /^\s*<|<\/(html|body)>/i.test(text);

/** Records and lists, also when only their beginning has come. */
const DATA = /^\s*(\{\s*["}]|\[\s*["{[\]])/;

/** "AbortError": some phones and servers say no more than that. */
const EXCEPTION = /^\s*\w*(Error|Exception)\s*$/;

/** "USER_NOT_FOUND", also with an explanation behind it, or "[auth/unknown]". */
const CODE = /^\s*([A-Z]+_[A-Z_]+\b|\[\S+\]\s*$)/;

/** Whether a text was written for programs, and tells the user nothing. */
export const isForPrograms = (text: string): boolean =>
  isWebPage(text) || [DATA, EXCEPTION, CODE].some((kind) => kind.test(text));
