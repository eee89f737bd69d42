/*
 * Gives `HeaderRow` the theme's inks and wraps what stands at the end in a box of at least 48 by
 * 48. Without `trailing` no box is made. `titleColor` replaces the title's ink alone; `style`
 * passes through with the other props.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { type HeaderProps, HeaderRow } from "../HeaderRow";
import { useDsTheme } from "../look/theme";

interface DsScreenHeaderProps extends HeaderProps {
  titleColor?: string;
  style?: StyleProp<ViewStyle>;
}

export function DsScreenHeader({ titleColor, trailing, ...props }: DsScreenHeaderProps) {
  const { scheme } = useDsTheme();
  return (
    <HeaderRow
      {...props}
      trailing={trailing && <View style={styles.trailing}>{trailing}</View>}
      inks={{
        title: titleColor ?? scheme.onBackground,
        rule: scheme.onBackground,
        signature: scheme.onSurfaceVariant,
        edge: scheme.outline,
      }}
    />
  );
}

const styles = StyleSheet.create({
  trailing: { alignItems: "flex-end", justifyContent: "center", minWidth: 48, minHeight: 48 },
});
