import { View } from "react-native";
import { bubble } from "./bubble";
import { LinkedText } from "./LinkedText";

/** What the user said. */
export const UserBubble = ({ text }: { text: string }) => (
  <View style={bubble.mine}>
    <LinkedText text={text} style={bubble.myText} />
  </View>
);
