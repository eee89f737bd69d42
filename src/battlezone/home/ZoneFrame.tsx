import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { DsBackground } from "../../ui/ds/DsBackground";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { PLACE_BAR_ROOM } from "../../ui/look/metrics";
import { Rows } from "../../ui/Rows";
import { ZONE_TABS, type ZoneTab } from "./tab-trail";

interface ZoneFrameProps {
  /** Null until it is known where there is something to see. */
  tab: ZoneTab | null;
  hasProfile: boolean;
  /** One thing has the whole screen. */
  isFull: boolean;
  /** The app's place bar lies over the foot. */
  isDocked: boolean;
  onTab: (tab: ZoneTab) => void;
  onClose: () => void;
  children: ReactNode;
}

/** The tabs of Vazuva Vive. */
export function ZoneFrame(props: ZoneFrameProps) {
  const { tab, hasProfile, isFull, isDocked, onTab, onClose, children } = props;
  const tabs = ZONE_TABS.filter(({ id }) => id !== "profile" || hasProfile);
  return (
    <DsBackground>
      <HomeGlowFill />
      <View style={styles.page}>
        {!isFull && (
          <>
            <GlowHeader title="Vazuva Vive" onBack={onClose} />
            {/* The profile comes once it is known that there is one, and makes the others narrower. */}
            <Rows fromEnd role="tablist" style={styles.tabs}>
              {tabs.map(({ id, label }) => (
                <GlowButton
                  key={id}
                  role="tab"
                  label={label}
                  aria-selected={id === tab}
                  tone={id === tab ? "bright" : "quiet"}
                  onPress={() => onTab(id)}
                  style={styles.tab}
                />
              ))}
            </Rows>
          </>
        )}
        <View style={[styles.body, isDocked && !isFull && styles.aboveBar]}>{children}</View>
      </View>
    </DsBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: {
    flexDirection: "row",
    gap: 8,
    paddingHorizontal: 20,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: homeOnGlow.line,
  },
  // By their words: as wide as each other, the longest would break in large letters.
  tab: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 6 },
  body: { flex: 1 },
  aboveBar: { marginBottom: PLACE_BAR_ROOM },
});
