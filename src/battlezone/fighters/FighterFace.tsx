import { View } from "react-native";
import { Face } from "../core/people/Face";

type FighterFaceProps = Pick<Parameters<typeof Face>[0], "name" | "size">;

/** The face of a fighter, or of somebody around one. */
export const FighterFace = (props: FighterFaceProps) => (
  <View accessible role="img" aria-label={`${props.name} face`}>
    <Face {...props} />
  </View>
);
