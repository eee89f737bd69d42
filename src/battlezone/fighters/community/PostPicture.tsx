import { useState } from "react";
import { Image, StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { homeGlowCardPlate } from "../../../ui/glow/glow";
import { LinkRow } from "./LinkRow";
import { openPosted } from "./WebLink";

/** A posted picture; one that doesn't load is a link to it. */
export function PostPicture({ url }: { url: string }) {
  const [isBroken, setBroken] = useState(false);
  if (isBroken) return <LinkRow url={url} />;
  return (
    <CalmButton aria-label="Open image" pressScale={0.98} onPress={() => openPosted(url)}>
      <Image source={{ uri: url }} onError={() => setBroken(true)} style={styles.picture} />
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: 220,
    maxWidth: "100%",
    height: 160,
    borderRadius: 12,
    backgroundColor: homeGlowCardPlate,
  },
});
