/** Whether a text is the address of a web page or picture, and nothing else. */
export const isWebUrl = (text: string): boolean => /^https?:\/\/\S+$/i.test(text);
