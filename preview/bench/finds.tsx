import { useState } from "react";
import { View } from "react-native";
import { CuratorixScreen } from "../../src/curatorix/library/CuratorixScreen";
import { findTitle } from "../../src/curatorix/library/tile-words";
import type { Session } from "../../src/services/http/session";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { glowText } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

/** The library as rooms open it, and what they get from it. */
function FindPicker({ session }: { session: Session }) {
  const [isOpen, setOpen] = useState(true);
  const [told, setTold] = useState("Nothing chosen");
  if (isOpen) {
    return (
      <CuratorixScreen
        {...session}
        onBack={() => setOpen(false)}
        pick={{
          onDone: (finds) => {
            setTold(finds.map(findTitle).join("\n") || "Nothing chosen");
            setOpen(false);
          },
        }}
      />
    );
  }
  return (
    <View style={{ gap: 12, padding: 20, paddingTop: 48 }}>
      <Text role="status" style={glowText.line}>
        {told}
      </Text>
      <GlowButton label="Choose finds" onPress={() => setOpen(true)} />
    </View>
  );
}

export const findParts: BenchParts = { "Choosing finds for a room": FindPicker };
