import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { LineField } from "../../ui/glow/LineField";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import type { JobProgress, PickedMedia } from "../types";

export interface LinkCapsuleProps {
  link: {
    text: string;
    /** The text is a link that can be analyzed and saved. */
    isUsable: boolean;
    onChange: (text: string) => void;
    onClear: () => void;
    /** Keeps the link in Curatorix. */
    onSave: () => void;
    isSaving: boolean;
    /** What a save has to say. */
    savedNotice: string;
  };
  media: {
    picked: PickedMedia | null;
    onPick: () => void;
    onClear: () => void;
  };
  /** From 0 to 100 while the file goes up, else null. */
  uploadPercent: number | null;
  /** Null unless an analysis is pending or running, and still followed. */
  progress: JobProgress | null;
  /** There is something to analyze, and no upload runs. */
  canAnalyze: boolean;
  onAnalyze: () => void;
}

/** Takes a link or a file, and begins. */
export function LinkCapsule({
  link,
  media,
  uploadPercent,
  progress,
  canAnalyze,
  onAnalyze,
}: LinkCapsuleProps) {
  const [isFocused, setFocused] = useState(false);
  const { picked } = media;
  const isUploading = uploadPercent !== null;
  const isBusy = isUploading || progress !== null;
  const hasMedia = picked !== null || isUploading;
  const canBegin = canAnalyze && !isBusy;
  const isLit = isFocused || hasMedia || link.isUsable;
  const isPickClosed = isBusy || (!hasMedia && link.text.trim() !== "");
  return (
    <View style={[styles.capsule, isLit && styles.lit]}>
      <LineField
        aria-label="Paste a link"
        aria-disabled={isBusy || hasMedia}
        value={picked && !isUploading ? picked.filename : link.text}
        editable={!isBusy && !hasMedia}
        placeholder={
          hasMedia ? "Clear the upload to paste a link" : "Paste IG, TikTok, or YouTube link"
        }
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="url"
        enterKeyHint="go"
        submitBehavior="blurAndSubmit"
        onChangeText={(text) => {
          if (!hasMedia) link.onChange(text);
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={() => {
          if (canBegin) onAnalyze();
        }}
        style={styles.field}
      />
      {link.isUsable && !hasMedia && (
        <Disc label="Clear link" icon={icons.cross} onPress={link.onClear} />
      )}
      {picked && !isUploading && (
        <Disc label="Clear uploaded file" icon={icons.cross} onPress={media.onClear} />
      )}
      <Disc
        label={uploadLabel(media, isUploading)}
        icon={icons.plus}
        isFilled
        isDisabled={isPickClosed}
        isBusy={isUploading}
        isSelected={picked !== null}
        onPress={media.onPick}
      />
      <Disc
        label="Analyze content"
        icon={icons.arrow}
        isFilled
        isDisabled={!canBegin}
        isBusy={progress !== null}
        onPress={onAnalyze}
      />
    </View>
  );
}

function uploadLabel({ picked }: LinkCapsuleProps["media"], isUploading: boolean): string {
  if (isUploading) return "Uploading. Please wait";
  if (!picked) return "Upload. Photo or video, max 16 MB";
  const ready = picked.kind === "image" ? "Photo ready" : "Video ready";
  return ["Replace file", ready, picked.filename].filter(Boolean).join(". ");
}

interface DiscProps {
  label: string;
  icon: string;
  isFilled?: boolean;
  isDisabled?: boolean;
  isBusy?: boolean;
  isSelected?: boolean;
  onPress: () => void;
}

function Disc({ label, icon, isFilled, isDisabled, isBusy, isSelected, onPress }: DiscProps) {
  const ink = isFilled ? homeOnGlow.plate : homeOnGlow.ink;
  return (
    <CalmButton
      aria-label={label}
      aria-busy={isBusy}
      aria-selected={isSelected}
      disabled={isDisabled}
      hitSlop={4}
      pressScale={0.96}
      onPress={onPress}
      style={[styles.disc, isFilled && styles.filled, isDisabled && !isBusy && styles.closed]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <LineIcon path={icon} size={18} color={ink} />
      )}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  capsule: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    padding: 8,
    paddingStart: 14,
    borderWidth: 1,
    borderRadius: 28,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeGlowCardPlate,
  },
  lit: { borderColor: homeOnGlow.ink },
  field: { fontSize: 15 },
  disc: { ...disc(36), backgroundColor: homeOnGlow.chip },
  filled: { backgroundColor: homeOnGlow.ink },
  closed: { opacity: 0.45 },
});
