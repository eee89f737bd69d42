import { Text } from "../text";
import { glowLook, glowText } from "./glow-look";

/** Says what a page or a part of it is about, on a plate: the glow behind it can be bright. */
export const Lede = ({ text }: { text: string }) => (
  <Text style={[glowText.lede, glowLook.plate]}>{text}</Text>
);
