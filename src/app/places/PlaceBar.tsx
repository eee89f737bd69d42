import { StyleSheet, useWindowDimensions, View } from "react-native";
import {
  HOME_GLOW_CANVAS,
  homeGlowCardEdge,
  homeGlowCardPlate,
  homeOnGlow,
} from "../../ui/glow/glow";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { homeSoftShadow } from "../../ui/look/shadows";
import { ScalePressable } from "../../ui/ScalePressable";
import { Sparkles } from "../../ui/Sparkles";
import { Text } from "../../ui/text";
import type { Place } from "../shell-state";
import { fitSelectedTab } from "./fit-selected-tab";
import { PlaceMark } from "./PlaceMark";

interface Tab {
  id: Place;
  label: string;
  /** How wide the label is in its face, for letters of size 1. */
  ems: number;
}

const LEFT: Tab[] = [
  { id: "home", label: "Home", ems: 2.67 },
  { id: "curatorix", label: "Curatorix", ems: 4.25 },
];
const RIGHT: Tab[] = [
  { id: "rooms", label: "Rooms", ems: 3.02 },
  { id: "zone", label: "Vazuva Vive", ems: 5.38 },
];

interface PlaceBarProps {
  place: Place;
  onPlace: (place: Place) => void;
  onOpenAssistant: () => void;
}

/** Floats over the bottom edge of a place; touches beside its plate reach the screen below. */
export function PlaceBar({ place, onPlace, onOpenAssistant }: PlaceBarProps) {
  const group = (tabs: Tab[]) => (
    <View style={styles.group}>
      {tabs.map((tab) => (
        <PlaceTab key={tab.id} tab={tab} selected={tab.id === place} onPlace={onPlace} />
      ))}
    </View>
  );
  return (
    <View style={styles.dock} pointerEvents="box-none">
      <View style={styles.shadow}>
        <View style={styles.plate}>
          <HomeGlowFill compact />
          <View
            role="tablist"
            aria-label="Home, Curatorix, Assistant, Rooms, or Vazuva Vive"
            style={styles.bar}
          >
            {group(LEFT)}
            <AssistantButton onPress={onOpenAssistant} />
            {group(RIGHT)}
          </View>
        </View>
      </View>
    </View>
  );
}

interface PlaceTabProps {
  tab: Tab;
  selected: boolean;
  onPlace: (place: Place) => void;
}

function PlaceTab({ tab: { id, label, ems }, selected, onPlace }: PlaceTabProps) {
  const { space, hasMark, fontSize } = fitSelectedTab(useWindowDimensions(), ems);
  return (
    <ScalePressable
      role="tab"
      aria-label={label}
      aria-selected={selected}
      accessibilityHint={`Opens ${label}.`}
      onPress={() => onPlace(id)}
      style={[styles.tab, selected && [styles.selected, space]]}
    >
      {(!selected || hasMark) && <PlaceMark id={id} ink={homeOnGlow.ink} />}
      {selected && (
        <Text numberOfLines={1} style={[styles.label, { fontSize }]}>
          {label}
        </Text>
      )}
    </ScalePressable>
  );
}

function AssistantButton({ onPress }: { onPress: () => void }) {
  return (
    <ScalePressable
      role="button"
      aria-label="Assistant"
      accessibilityHint="Opens Assistant."
      onPress={onPress}
      style={styles.assistant}
    >
      <Sparkles />
    </ScalePressable>
  );
}

const PLATE_RADIUS = 32;

const round = {
  alignItems: "center",
  justifyContent: "center",
  minWidth: 48,
  minHeight: 48,
  borderRadius: 999,
  ...homeGlowCardEdge,
} as const;

const styles = StyleSheet.create({
  dock: {
    position: "absolute",
    left: 16,
    right: 16,
    bottom: 12,
    alignItems: "center",
    zIndex: 20,
  },
  shadow: { alignSelf: "stretch", borderRadius: PLATE_RADIUS, ...homeSoftShadow },
  plate: {
    overflow: "hidden",
    borderRadius: PLATE_RADIUS,
    backgroundColor: HOME_GLOW_CANVAS,
    ...homeGlowCardEdge,
  },
  bar: { flexDirection: "row", alignItems: "center", minHeight: 64, padding: 8 },
  group: { flexGrow: 1, flexDirection: "row", justifyContent: "space-evenly", gap: 3 },
  tab: {
    ...round,
    flexDirection: "row",
    flexShrink: 0,
    backgroundColor: homeGlowCardPlate,
    ...homeSoftShadow,
  },
  selected: {
    backgroundColor: homeOnGlow.plate,
    borderTopColor: homeOnGlow.plate,
    borderLeftColor: homeOnGlow.plate,
    borderRightColor: homeOnGlow.plate,
    borderBottomColor: homeOnGlow.plate,
  },
  label: {
    ...homeUiFace("600"),
    lineHeight: 18,
    letterSpacing: -0.2,
    color: homeOnGlow.ink,
  },
  assistant: {
    ...round,
    width: 48,
    height: 48,
    flexShrink: 0,
    marginHorizontal: 4,
    backgroundColor: homeLook.coral,
  },
});
