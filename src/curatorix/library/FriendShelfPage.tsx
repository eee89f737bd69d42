/*
 * Loads the finds of one friend's share and shows them in two columns, where a tap passes the
 * find's id to `onOpenFind`.
 */
import { listFriendShareFinds } from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { SaveTile } from "./SaveTile";

interface FriendShelfPageProps {
  session: Session;
  shareId: string;
  title: string;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
}

/** A shelf that a friend has shared, to look at before keeping it. */
export function FriendShelfPage(props: FriendShelfPageProps) {
  const { session, shareId, title, onBack, onOpenFind } = props;
  // The key starts with the device key, so two accounts never share an answer, and ends with the
  // share's id, so each share has its own. The rest of the answer, such as its loading state, goes
  // on to `PagedScroll` as `load`.
  const { answer, ...load } = useAnswer({
    queryKey: [session.deviceKey, "friend shelf", shareId],
    ask: () => listFriendShareFinds(session, shareId),
    failed: "Could not load shelf",
  });
  // Until there is an answer the list is empty, and `load` goes along with it.
  return (
    <GlowPage title={title} signature="from a friend" onBack={onBack}>
      <PagedScroll
        pages={{ ...load, items: answer ?? [] }}
        columns={2}
        loadingLabel="Loading shelf"
        empty={
          <EmptyNote
            title="Nothing on this shelf"
            text="The sharer may have cleared it, or Keep already took every save."
          />
        }
      >
        {(find) => <SaveTile find={find} onPress={() => onOpenFind(find.id)} />}
      </PagedScroll>
    </GlowPage>
  );
}
