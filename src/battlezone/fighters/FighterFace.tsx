import { View } from "react-native";
import { Face } from "../core/people/Face";
import { shownName } from "../core/people/person-name";

type FighterFaceProps = Pick<Parameters<typeof Face>[0], "name" | "size">;

/** The face of a fighter, or of somebody around one. */
export const FighterFace = (props: FighterFaceProps) => (
  <View accessible role="img" aria-label={`${shownName(props.name)} face`}>
    <Face {...props} />
  </View>
);
