import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { homeGlowCardEdge, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { EdgeScrim } from "../../ui/tutorials/EdgeScrim";
import { useLines } from "../../ui/use-lines";
import { detailIcons } from "./detail-icons";
import { DETAIL_MINT } from "./detail-look";
import type { FindDetailModel } from "./find-detail-model";

interface HeroCardProps {
  model: FindDetailModel;
  findId: string;
  isWorking: boolean;
  onOpen: () => void;
  onReanalyze: () => void;
}

/** A find's picture, with the first things to know written on it. */
export function HeroCard({ model, findId, isWorking, onOpen, onReanalyze }: HeroCardProps) {
  const { synced, canEdit, duration, handle, host, title, when, resolution } = model;
  const source = handle || (host && `@${host}`);
  const lines = useLines();
  const facts = [when, resolution].filter(Boolean).join(" · ");
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <ResourceThumb findId={findId} remoteUrl={model.imageUrl} style={StyleSheet.absoluteFill} />
        <View style={[StyleSheet.absoluteFill, styles.scrim]} />
        <EdgeScrim edge="bottom" />
      </View>

      <View style={glowLook.wrap}>
        <Chip text={duration ? `Reel · ${duration}` : "Reel"}>
          <Dot size={8} color={homeOnGlow.ink} />
        </Chip>
        {synced ? (
          <Chip text="Ready" color={DETAIL_MINT}>
            <LineIcon path={detailIcons.ready} size={15} color={homeOnGlow.ink} />
          </Chip>
        ) : (
          <Chip text="Reading…" />
        )}
        {synced && canEdit && (
          <CalmButton
            aria-label="Re-analyze"
            pressScale={0.94}
            hitSlop={8}
            disabled={isWorking}
            onPress={onReanalyze}
          >
            <Chip text="Re-analyze">
              <LineIcon path={detailIcons.refresh} size={15} color={homeOnGlow.ink} />
            </Chip>
          </CalmButton>
        )}
      </View>

      <View style={styles.foot}>
        <View style={styles.words}>
          {source !== "" && <Chip text={source} />}
          {title !== "" && (
            <PageTitle numberOfLines={lines(3)} style={styles.title}>
              {title}
            </PageTitle>
          )}
          {facts !== "" && (
            <Text numberOfLines={lines(1)} style={styles.facts}>
              {facts}
            </Text>
          )}
        </View>
        {model.isOnWeb && (
          <CalmButton
            aria-label="Open original"
            pressScale={0.94}
            onPress={onOpen}
            style={styles.open}
          >
            <LineIcon path={detailIcons.open} size={20} color={homeOnGlow.plate} />
          </CalmButton>
        )}
      </View>
    </View>
  );
}

interface ChipProps {
  text: string;
  color?: string;
  /** A mark before the text. */
  children?: ReactNode;
}

const Chip = ({ text, color, children }: ChipProps) => (
  <View style={[styles.chip, color ? { backgroundColor: color } : null]}>
    {children}
    <Text numberOfLines={1} style={styles.chipText}>
      {text}
    </Text>
  </View>
);

const ON_PICTURE = "rgba(28, 22, 38, 0.78)";

const styles = StyleSheet.create({
  card: {
    ...homeGlowCardShadow,
    minHeight: 320,
    justifyContent: "space-between",
    gap: 24,
    padding: 16,
    borderRadius: 24,
    backgroundColor: homeGlowCardPlate,
  },
  picture: {
    ...StyleSheet.absoluteFill,
    ...homeGlowCardEdge,
    overflow: "hidden",
    borderRadius: 24,
  },
  scrim: { backgroundColor: "rgba(0, 0, 0, 0.35)" },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: 6,
    maxWidth: "100%",
    minHeight: 30,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 15,
    backgroundColor: ON_PICTURE,
  },
  chipText: { ...glowText.label, flexShrink: 1, fontSize: 13 },
  foot: { flexDirection: "row", alignItems: "flex-end", gap: 12 },
  words: { flex: 1, minWidth: 0, alignItems: "flex-start", gap: 8 },
  title: { ...glowText.headline, fontSize: 28, lineHeight: 33 },
  facts: glowText.label,
  open: { ...disc(48), backgroundColor: homeOnGlow.ink },
});
