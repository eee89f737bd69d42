import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import type { FighterRequest } from "../../core/clients/fighters-client";
import { RoomMark } from "../../core/look/RoomMark";
import { StatusNote } from "../../core/look/StatusNote";
import { ZonePress } from "../../core/look/ZonePress";
import { Face } from "../../core/people/Face";
import { placeLine } from "../../core/place-line";
import { statusLines } from "./request-lines";

interface OwnRequestProps {
  /** Null for who has never asked. */
  request: FighterRequest | null;
  onAsk: () => void;
}

/** How it stands with the user, who is no fighter yet. */
export function OwnRequest({ request, onAsk }: OwnRequestProps) {
  if (!request) {
    return (
      <StatusNote
        mark="quiet"
        title="You are not verified"
        text="Apply with your name, email, and a few lines. You are verified when you send it."
      >
        <ZonePress isFilled label="Apply" onPress={onAsk} />
      </StatusNote>
    );
  }
  const said = [placeLine(request), request.email, request.description].map((text) => text.trim());
  return (
    <View style={[glowLook.card, styles.card]}>
      <RoomMark label="waiting" tone="quiet" />
      <View style={styles.person}>
        <Face name={request.name} size={64} />
        <Text role="heading" style={[glowText.title, styles.centred]}>
          {request.name}
        </Text>
        {said.filter(Boolean).map((text) => (
          <Text key={text} style={[glowText.lede, styles.centred]}>
            {text}
          </Text>
        ))}
        {statusLines(request).map((line) => (
          <Text key={line} style={[glowText.label, styles.centred]}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  person: { alignItems: "center", gap: 8 },
  centred: { alignSelf: "stretch", textAlign: "center" },
});
