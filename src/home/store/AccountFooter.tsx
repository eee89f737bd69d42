import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSave } from "../../services/use-save";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface AccountFooterProps {
  name: string;
  onTalkAgain: () => void;
  /** A slow server holds it up for some time. */
  onLogout: () => Promise<void>;
}

/** Who is signed in here, and the way out. */
export function AccountFooter({ name, onTalkAgain, onLogout }: AccountFooterProps) {
  const [isAsking, setAsking] = useState(false);
  // A failure needs no words: the button can be pressed again.
  const leaving = useSave("");
  const stay = () => setAsking(false);
  const leave = () => {
    stay();
    void leaving.save(onLogout);
  };
  return (
    <View style={styles.footer}>
      <Text style={styles.name}>Signed in as {name}</Text>
      <GlowButton large label="Talk again" onPress={onTalkAgain} />
      <GlowButton
        large
        label="Sign out"
        aria-busy={leaving.isSaving}
        disabled={leaving.isSaving}
        onPress={() => setAsking(true)}
      />
      <GlowSheet
        visible={isAsking}
        title="Sign out?"
        onClose={stay}
        footer={
          <>
            <GlowButton large label="Stay" aria-label="Stay signed in" onPress={stay} />
            <GlowButton large tone="bright" label="Sign out" onPress={leave} />
          </>
        }
      >
        <Text style={glowText.lede}>You can hop back in whenever.</Text>
      </GlowSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 12, paddingTop: 16, borderTopWidth: 1, borderColor: homeOnGlow.chipLine },
  name: {
    ...glowText.label,
    ...glowLook.tag,
    alignSelf: "center",
    // A name without a space breaks, in a browser too.
    maxWidth: "100%",
    textAlign: "center",
  },
});
