import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { icons } from "../../../ui/icons";
import { LineIcon } from "../../../ui/LineIcon";
import { NewsText } from "../../../ui/NewsText";
import { stan } from "../../core/look/stan";

const SHOWN_MS = 2200;

/** Why the last host can't leave: at first in words, then only as a mark. */
export function HostCue() {
  const [isNew, setNew] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setNew(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[glowLook.badge, glowLook.row, styles.cue]}>
      <View accessible role="img" aria-label="Name a host, then you can leave.">
        <LineIcon path={icons.person} size={18} color={stan.danger} />
      </View>
      {isNew && (
        <NewsText role="status" style={glowText.label}>
          Name a host
        </NewsText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cue: { alignSelf: "flex-start" } });
