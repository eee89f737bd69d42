import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowPage } from "../../ui/glow/GlowPage";

interface PrivateZoneScreenProps extends Session {
  roomId: string;
  /** The zone to enter; without it the room's zones show, and a new one can be opened. */
  zoneId?: string;
  /** Rooms to choose from for a new zone, and who hears of the choice. */
  rooms?: readonly { id: string; name: string }[];
  onSelectRoom?: (roomId: string) => void;
  onClose: () => void;
}

/** The private zones of a room. They aren't built yet: this page says so, and leads back. */
export function PrivateZoneScreen({ onClose }: PrivateZoneScreenProps) {
  return (
    <GlowPage title="Private zone" onBack={onClose}>
      <View style={styles.note}>
        <EmptyNote title="This part of the app isn't built yet." />
      </View>
    </GlowPage>
  );
}

const styles = StyleSheet.create({ note: { padding: 20 } });
