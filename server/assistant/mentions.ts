/** Orders, and what somebody says or has written for them: "that I paid for the tickets". */
const TOLD =
  /^(?:please )?(?:add(?! up)|schedule \w|put|remind|read|that|about|to|if|because|(?:i|we|he|she|they)(?!['’]d like| want| need))\b/i;
const OTHER_TOPIC = /\b(?:saved?|saves|library|inbox|e-?mails?|weather|forecast|rain)\b/i;

/** Whether a text only mentions money or a day, and asks for something else or for nothing. */
export const onlyMentions = (text: string): boolean => TOLD.test(text) || OTHER_TOPIC.test(text);
