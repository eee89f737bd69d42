import type { ReactNode } from "react";
import { View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import type { CameraControl } from "../live-video/live-room.types";

export interface StageMic {
  isOn: boolean;
  /** It has opened without a press, and says so. */
  isByItself?: boolean;
  toggle: () => void;
}

interface StageToolsProps {
  /** Left out for who can't be heard. */
  mic?: StageMic;
  /** Left out for who isn't seen. */
  camera?: CameraControl;
  /** Stands beside them. */
  children?: ReactNode;
}

/** What the user does about their own microphone and camera. */
export const StageTools = ({ mic, camera, children }: StageToolsProps) => (
  <View style={glowLook.wrap}>
    {mic && (
      <GlowButton
        label={mic.isByItself ? "Your mic is on" : mic.isOn ? "On" : "Off"}
        aria-label={mic.isOn ? "Turn your mic off" : "Turn your mic on"}
        aria-selected={mic.isOn}
        icon={mic.isOn ? icons.microphone : icons.muted}
        tone={mic.isOn ? "bright" : "quiet"}
        onPress={mic.toggle}
      />
    )}
    {camera && (
      <GlowButton
        label={camera.isFront ? "Back" : "Front"}
        aria-label={`Switch to the ${camera.isFront ? "back" : "front"} camera`}
        icon={icons.camera}
        onPress={camera.flip}
      />
    )}
    {children}
  </View>
);
