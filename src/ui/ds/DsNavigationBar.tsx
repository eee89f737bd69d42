/*
 * Lays out a row of tabs and marks the one whose id equals `activeId`. It keeps no state: a press
 * reports the tab's id through `onChange`, and the mark moves when the caller passes a new
 * `activeId`. Ids serve as React keys too, so they must be unique within `items`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Dot } from "../Dot";
import { geometry, radius } from "../look/metrics";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";

interface DsNavigationBarProps<Id extends string> {
  items: { id: Id; label: string }[];
  activeId: Id;
  /** Hears of the active tab too. */
  onChange: (id: Id) => void;
  style?: StyleProp<ViewStyle>;
}

export function DsNavigationBar<Id extends string>({
  items,
  activeId,
  onChange,
  style,
}: DsNavigationBarProps<Id>) {
  const { scheme } = useDsTheme();
  const chrome = { backgroundColor: scheme.chromeBackground, borderTopColor: scheme.outline };
  return (
    <View role="tablist" style={[styles.bar, chrome, style]}>
      {items.map(({ id, label }) => {
        // An `activeId` that matches no item leaves every tab unmarked. The dot is drawn in an
        // inactive tab as well, only transparent, so that its label doesn't shift when the tab
        // becomes active.
        const active = id === activeId;
        return (
          <ScalePressable
            key={id}
            role="tab"
            aria-label={label}
            aria-selected={active}
            onPress={() => onChange(id)}
            style={[styles.tab, active && { backgroundColor: scheme.selectionWash }]}
          >
            <Dot size={8} color={active ? scheme.primary : "transparent"} />
            <Text style={[typography.labelMedium, { color: scheme.onBackground }]}>{label}</Text>
          </ScalePressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
  },
  tab: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    minHeight: geometry.ctaHeight,
    paddingHorizontal: 8,
    borderRadius: radius.pill,
  },
});
