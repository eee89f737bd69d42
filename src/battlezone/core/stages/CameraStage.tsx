/*
 * Draws two seats at once: `main` over the whole stage and `inset` as a card that can be pressed.
 * It keeps no state about who is large: a press calls `onSwap`, and the caller passes the seats in
 * again the other way round. Both seats go through `Picture` and `NameTag`, so they differ in size
 * and place, not in how they are drawn.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { Text } from "../../../ui/text";
import { ZoneVideo } from "../../detect/room/ZoneVideo";
import { initials } from "../initials";
import { stan, stanType } from "../look/stan";
import type { StageSeat } from "./stage-seat";

interface CameraStageProps {
  main: StageSeat;
  inset: StageSeat;
  /** The small picture was pressed: the two change places. */
  onSwap: () => void;
  /** What lies over somebody's picture. */
  overlayOf?: (seat: StageSeat) => ReactNode;
  /** Stands below the name in the corner. */
  children?: ReactNode;
}

/** Two people before their cameras: one fills the stage, the other lies small in its corner. */
export function CameraStage({ main, inset, onSwap, overlayOf, children }: CameraStageProps) {
  // Later siblings lie over earlier ones: first the picture with its scrim and overlay, then the
  // corner, then the inset. The corner stands outside the `accessible` image, which is read as a
  // single element, so that controls in `children` can still be reached one by one.
  return (
    <View style={styles.stage}>
      <View
        accessible
        role="img"
        aria-label={main.isYou ? `${main.name}, you` : main.name}
        style={StyleSheet.absoluteFill}
      >
        <Picture seat={main} />
        <View style={styles.scrim} />
        {overlayOf?.(main)}
      </View>
      <View style={styles.corner}>
        <NameTag seat={main} />
        {children}
      </View>
      <Pressable
        role="button"
        aria-label={`Show ${inset.name} full screen`}
        onPress={onSwap}
        style={({ pressed }) => [styles.inset, pressed && styles.pressed]}
      >
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <Picture seat={inset} isSmall />
          {overlayOf?.(inset)}
          <View style={styles.insetName}>
            <NameTag seat={inset} />
          </View>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * A seat without a track shows its initials on the page colour, so the place is never blank.
 * Mirroring follows `isMirrored` and not `isYou`.
 */
function Picture({ seat, isSmall = false }: { seat: StageSeat; isSmall?: boolean }) {
  if (!seat.track) {
    return (
      <View style={styles.nobody}>
        <Text style={styles.initials}>{initials(seat.name)}</Text>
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
 * Hidden from screen readers, because the label of the picture or of the inset's button already
 * says the name. A long name is cut to one line.
 */
const NameTag = ({ seat }: { seat: StageSeat }) => (
  <View aria-hidden style={styles.tag}>
    <View style={[styles.dot, seat.isYou && styles.ownDot]} />
    <Text numberOfLines={1} style={styles.name}>
      {seat.name}
    </Text>
  </View>
);

/**
 * The numbers hang together: the inset takes 108 points and stands 12 from the right edge, so the
 * corner's 132 leave a gap of 12 between them. Inside the inset, 10 to the left and a tag of at
 * most 86 end at 96, short of its border. Change the inset's width and both need to follow.
 * `box-none` lets touches between the corner's children through to what lies below.
 */
const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, backgroundColor: stan.page },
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
  inset: {
    position: "absolute",
    top: 108,
    right: 12,
    width: 108,
    height: 156,
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 16,
    borderColor: homeOnGlow.ink,
    backgroundColor: stan.page,
  },
  pressed: { opacity: 0.82 },
  insetName: { position: "absolute", top: 10, left: 10, maxWidth: 86 },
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
