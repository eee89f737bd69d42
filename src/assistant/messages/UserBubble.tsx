import { View } from "react-native";
import { wordsAndLinks } from "../../words/web-address";
import { bubble } from "./bubble";
import { LinkedText } from "./LinkedText";

/** What the user said. */
export const UserBubble = ({ text }: { text: string }) => (
  <View style={bubble.mine}>
    <LinkedText runs={wordsAndLinks(text)} style={bubble.myText} />
  </View>
);
