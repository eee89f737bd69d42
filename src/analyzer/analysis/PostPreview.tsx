import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { openOnWeb } from "../../services/open-on-web";
import { homeOnGlow } from "../../ui/glow/glow";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { isWebAddress } from "../../words/web-address";
import { AnalysisThumb } from "../AnalysisThumb";
import type { CreatorPack } from "../analyses-client";

/** What was analyzed, with a way to the post. */
export function PostPreview({ session, pack }: { session: Session; pack: CreatorPack }) {
  const { analysis } = pack;
  const links = [pack.url, analysis.meta?.source_url ?? ""].map((link) => link.trim());
  const link = links.find(isWebAddress) ?? "";
  const topic = analysis.payload.creator?.topic;
  return (
    <View style={styles.post}>
      <AnalysisThumb
        session={session}
        id={pack.id}
        stamp={analysis.status}
        pageUrl={link}
        label={topic ? `Preview of ${topic}` : "Content preview"}
        style={styles.picture}
      />
      {link !== "" && (
        <View style={styles.link}>
          <IconButton
            label="Open shared link"
            role="link"
            icon={icons.outward}
            pressScale={0.96}
            onPress={() => void openOnWeb(link)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The way to the post stands there without a picture too.
  post: { minHeight: 64 },
  // Seen until the picture is there.
  picture: { width: "100%", height: 220, borderRadius: 16, backgroundColor: homeOnGlow.chip },
  link: { position: "absolute", right: 12, bottom: 12 },
});
