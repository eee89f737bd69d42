/** Only a browser has to be told which pictures are portraits. */
export const markChatFace = () => ({});
