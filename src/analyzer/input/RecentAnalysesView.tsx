/*
 * Shows the user's analyses as a paged grid of two columns, with their number beside the title.
 * The pages, the count and the open analysis come in as props; a touch on a cell hands its id to
 * onOpen.
 */
import { StyleSheet } from "react-native";
import type { Session } from "../../services/http/session";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import type { Pages } from "../../ui/glow/pages";
import type { CreatorPackItem } from "../analyses-client";
import { RecentCell } from "./RecentCell";

interface RecentAnalysesViewProps extends Session {
  recent: Pages<CreatorPackItem>;
  /** How many the server counts. */
  total: number;
  /** The analysis that is open. */
  openId: string;
  onOpen: (packId: string) => void;
  onBack: () => void;
}

/** All that the user has had analyzed. */
export function RecentAnalysesView(props: RecentAnalysesViewProps) {
  // RecentCell wants the session as one object, so it is gathered from what is left over. A prop
  // that is added to the interface has to be named here too, or it ends up inside session.
  const { recent, total, openId, onOpen, onBack, ...session } = props;
  return (
    <GlowPage
      title="Recent"
      aside={total > 0 ? String(total) : undefined}
      backPressScale={0.9}
      onBack={onBack}
    >
      <PagedScroll
        pages={recent}
        columns={2}
        empty="Nothing analyzed yet."
        contentContainerStyle={styles.list}
      >
        {(analysis) => (
          <RecentCell
            session={session}
            analysis={analysis}
            isOpen={analysis.id === openId}
            onOpen={onOpen}
          />
        )}
      </PagedScroll>
    </GlowPage>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 8 } });
