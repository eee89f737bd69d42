import { type ComponentProps, lazy, Suspense } from "react";
import { StyleSheet } from "react-native";
import type { LiveVideoViewProps } from "./live-video-view.types";

/** Part of the kit: whoever has a track to show has loaded that. */
const RTCView = lazy(async () => {
  const { RTCView: View } = await import("@livekit/react-native-webrtc");
  // It is the name of a native view, whatever its type says, and `lazy` takes only components.
  return { default: (props: ComponentProps<typeof View>) => <View {...props} /> };
});

/** The phone's streams have an address, which the types don't know. */
const addressOf = (stream: MediaStream) => (stream as MediaStream & { toURL(): string }).toURL();

/** A live picture that covers its parent. */
export function LiveVideoView({ track, mirror, overlay }: LiveVideoViewProps) {
  return (
    <Suspense>
      <RTCView
        key={track.id}
        streamURL={addressOf(track.stream)}
        objectFit="cover"
        mirror={mirror}
        zOrder={overlay ? 1 : 0}
        style={StyleSheet.absoluteFill}
      />
    </Suspense>
  );
}
