import { type ComponentProps, type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { ActionDock } from "./ActionDock";
import { DetailHeader } from "./DetailHeader";
import { FIND_DETAIL_DEMO } from "./demo-detail";
import type { FindDetailModel } from "./find-detail-model";
import { HeroCard } from "./HeroCard";
import { Sections } from "./Sections";
import { StandingCard } from "./StandingCard";
import { TitleLine } from "./TitleLine";

type DockActions = Omit<ComponentProps<typeof ActionDock>, "canEdit" | "onHeight">;

interface FindDetailViewProps extends DockActions {
  /** Missing while the find couldn't be loaded. */
  model?: FindDetailModel;
  findId: string;
  isLoading: boolean;
  error: string;
  onRefresh: () => Promise<unknown>;
  onBack: () => void;
  onShare: () => void;
  onShareFriend: () => void;
  onOpen: () => void;
  onReanalyze: () => void;
  onTagPress?: (tag: string) => void;
  /** Stands below everything else: the user's own words. */
  children: ReactNode;
}

export function FindDetailView({
  model,
  findId,
  isLoading,
  error,
  onRefresh,
  onBack,
  onShare,
  onShareFriend,
  onOpen,
  onReanalyze,
  onTagPress,
  children,
  ...dock
}: FindDetailViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [dockHeight, setDockHeight] = useState(0);
  useEffect(() => loadWebFonts("kiru-find-detail-type", ["Newsreader", "Plus Jakarta Sans"]), []);
  return (
    <GlowFrame
      onBack={onBack}
      header={
        <DetailHeader
          shelfLabel={model?.shelfLabel ?? FIND_DETAIL_DEMO.shelf}
          onBack={onBack}
          onShare={model?.hasUrl ? onShare : undefined}
          onShareFriend={model?.canEdit ? onShareFriend : undefined}
        />
      }
    >
      {model ? (
        <>
          <DsRefreshableScroll
            onRefresh={onRefresh}
            contentContainerStyle={[
              styles.cards,
              { paddingBottom: bottom + dockHeight + DOCK_SPACE },
            ]}
          >
            <HeroCard
              model={model}
              findId={findId}
              isWorking={dock.working !== ""}
              onOpen={onOpen}
              onReanalyze={onReanalyze}
            />
            <TitleLine model={model} />
            <Sections model={model} onTagPress={onTagPress} />
            <StandingCard model={model} />
            {children}
          </DsRefreshableScroll>
          <ActionDock {...dock} canEdit={model.canEdit} onHeight={setDockHeight} />
        </>
      ) : (
        isLoading && (
          <View style={styles.loading}>
            <DsLoadingWheel blocking label="Opening" />
          </View>
        )
      )}
      <ErrorNote
        error={error}
        onTryAgain={model ? undefined : onRefresh}
        style={[styles.error, model && { marginBottom: bottom + dockHeight }]}
      />
    </GlowFrame>
  );
}

/** Left free below the last card, beside the room that the dock takes. */
const DOCK_SPACE = 42;

const styles = StyleSheet.create({
  error: { marginHorizontal: 16, marginVertical: 8 },
  cards: { gap: 20, paddingHorizontal: 16, paddingTop: 8 },
  loading: { flex: 1 },
});
