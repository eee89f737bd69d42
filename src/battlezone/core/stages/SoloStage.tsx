/*
 * Lays `FullPicture` on a ground in the page colour and passes all props through, so what it
 * accepts follows that component.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { stan } from "../look/stan";
import { FullPicture } from "./StagePicture";

/** One person before the camera, as in practice. */
export const SoloStage = (props: ComponentProps<typeof FullPicture>) => (
  <View style={styles.stage}>
    <FullPicture {...props} />
  </View>
);

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, backgroundColor: stan.page },
});
