import type { Session } from "../../services/http/session";
import { GlowPage } from "../../ui/glow/GlowPage";
import { Lede } from "../../ui/glow/Lede";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { Subtitle } from "../../ui/glow/Subtitle";
import { CaughtUp } from "./CaughtUp";
import { NoticeCard } from "./NoticeCard";
import { type NoticeWays, useNoticeActions } from "./use-notice-actions";
import { useOpenedNotices } from "./use-opened-notices";

interface NoticesScreenProps extends Session, NoticeWays {
  onBack: () => void;
}

/** What has happened in the user's rooms and among their friends, and who invites them. */
export function NoticesScreen({ apiBaseUrl, deviceKey, onBack, ...ways }: NoticesScreenProps) {
  const session = { apiBaseUrl, deviceKey };
  const notices = useOpenedNotices(session);
  const { stateOf, buttons } = useNoticeActions(session, ways);
  return (
    <GlowPage
      title="Notifications"
      subtitle={<Subtitle text="rooms and friends • calm dispatch" />}
      backLabel="Go back"
      onBack={onBack}
    >
      <PagedScroll
        pages={notices}
        header={
          <Lede text="Gentle pings from your shared spaces and circles. No urgent red dots." />
        }
        loadingLabel="Opening"
        empty={<CaughtUp />}
      >
        {(item) => <NoticeCard {...session} item={item} state={stateOf(item)} {...buttons} />}
      </PagedScroll>
    </GlowPage>
  );
}
