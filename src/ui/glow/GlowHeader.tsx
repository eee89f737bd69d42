import { StyleSheet } from "react-native";
import type { HeaderProps } from "../HeaderRow";
import { signatureFace } from "../look/typefaces";
import { Text } from "../text";
import { CompactHeader } from "./CompactHeader";
import { homeOnGlow } from "./glow";

interface GlowHeaderProps extends HeaderProps {
  onBack: () => void;
}

/** The top of a page whose second line is in handwriting, or missing. */
export const GlowHeader = ({ signature, trailing, ...props }: GlowHeaderProps) => (
  <CompactHeader
    {...props}
    subtitle={
      signature && (
        <Text numberOfLines={1} style={styles.signature}>
          {signature}
        </Text>
      )
    }
  >
    {trailing}
  </CompactHeader>
);

const styles = StyleSheet.create({
  signature: { ...signatureFace(), color: homeOnGlow.ink, fontSize: 24, lineHeight: 26 },
});
