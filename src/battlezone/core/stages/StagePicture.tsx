import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "../../../ui/text";
import { ZoneVideo } from "../../detect/room/ZoneVideo";
import { initials } from "../initials";
import { stan, stanType } from "../look/stan";
import type { StageSeat } from "./stage-seat";

interface FullPictureProps {
  seat: StageSeat;
  /** Without a name: there is nobody to tell apart. */
  isPlain?: boolean;
  /** What lies over the picture. */
  overlay?: ReactNode;
  /** Stands below the name in the corner. */
  children?: ReactNode;
}

/** Somebody who fills the stage. */
export function FullPicture({ seat, isPlain = false, overlay, children }: FullPictureProps) {
  // Ana's own seat reads "Ana, you". A plain picture drops this label and is called "Camera".
  const label = seat.isYou ? `${seat.name}, you` : seat.name;
  // The corner is a sibling of the image and not its child: an `accessible` view is read as one
  // element, and would swallow controls passed as `children`.
  return (
    <>
      <View
        accessible
        role="img"
        aria-label={isPlain ? "Camera" : label}
        style={StyleSheet.absoluteFill}
      >
        <Picture seat={seat} isPlain={isPlain} />
        <View style={styles.scrim} />
        {overlay}
      </View>
      <View style={styles.corner}>
        {!isPlain && <NameTag seat={seat} />}
        {children}
      </View>
    </>
  );
}

/**
 * `isPlain` matters only while there is no track, `isSmall` only while there is one.
 */
interface PictureProps {
  seat: StageSeat;
  isPlain?: boolean;
  isSmall?: boolean;
}

/**
 * Without a track it fills the place with the page colour and the initials, or with the colour
 * alone when plain.
 */
export function Picture({ seat, isPlain = false, isSmall = false }: PictureProps) {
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

/**
 * Kept from screen readers, since the picture's label already carries the name.
 */
export const NameTag = ({ seat }: { seat: StageSeat }) => (
  <View aria-hidden style={styles.tag}>
    <View style={[styles.dot, seat.isYou && styles.ownDot]} />
    <Text numberOfLines={1} style={styles.name}>
      {seat.name}
    </Text>
  </View>
);

/**
 * The scrim and the corner are placed from the stage's edges, not from each other. `box-none`
 * makes the corner itself deaf to touches while its children still get them.
 */
const styles = StyleSheet.create({
  nobody: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: stan.page },
  initials: { ...stanType("500"), color: stan.ink, fontSize: 28 },
  scrim: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    height: 220,
    backgroundColor: "rgba(0,0,0,0.28)",
  },
  // Ends before the small picture.
  corner: {
    pointerEvents: "box-none",
    position: "absolute",
    top: 76,
    left: 12,
    right: 132,
    alignItems: "flex-start",
    gap: 8,
  },
  tag: {
    pointerEvents: "none",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    maxWidth: 180,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: "rgba(0,0,0,0.55)",
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: stan.ink },
  ownDot: { backgroundColor: stan.lime },
  name: { ...stanType("500"), flexShrink: 1, color: stan.ink, fontSize: 12 },
});
