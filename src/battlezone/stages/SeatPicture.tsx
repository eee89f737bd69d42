import { StyleSheet, View } from "react-native";
import { Text } from "../../ui/text";
import { initials } from "../../words/initial";
import { stan, stanType } from "../core/look/stan";
import { ZoneVideo } from "../live-video/ZoneVideo";
import type { StageSeat } from "./stage-seat";

interface SeatPictureProps {
  seat: StageSeat;
  /** Lies over another picture. */
  isSmall?: boolean;
  /** Stays black while there is no camera. */
  isPlain?: boolean;
}

/** What a camera shows of somebody, or their initials. */
export function SeatPicture({ seat, isSmall = false, isPlain = false }: SeatPictureProps) {
  if (!seat.track) {
    return (
      <View style={styles.nobody}>
        {!isPlain && <Text style={styles.initials}>{initials(seat.name)}</Text>}
      </View>
    );
  }
  return (
    <ZoneVideo
      track={seat.track}
      mirror={seat.isMirrored}
      overlay={isSmall}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  nobody: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: stan.page },
  initials: { ...stanType("500"), color: stan.ink, fontSize: 28 },
});
