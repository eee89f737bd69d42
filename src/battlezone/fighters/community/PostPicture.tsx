import { Image, StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { homeGlowCardPlate } from "../../../ui/glow/glow";
import { useMissing } from "../../../ui/use-missing";
import { LinkRow } from "./LinkRow";
import { openPosted } from "./WebLink";

/** A posted picture; one that doesn't load is a link to it. */
export function PostPicture({ url }: { url: string }) {
  const { isMissing, miss } = useMissing();
  if (isMissing(url)) return <LinkRow url={url} />;
  return (
    <CalmButton aria-label="Open image" pressScale={0.98} onPress={() => openPosted(url)}>
      <Image source={{ uri: url }} onError={() => miss(url)} style={styles.picture} />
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
