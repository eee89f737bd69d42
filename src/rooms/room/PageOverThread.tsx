import { PrivateZoneScreen } from "../../battlezone/zones/PrivateZoneScreen";
import { CuratorixScreen } from "../../curatorix/CuratorixScreen";
import type { Find } from "../../services/finds/find";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PageLayer } from "../../ui/PageLayer";
import { RoomCollectionPage } from "../collections/RoomCollectionPage";
import { RoomDetailsPage, type RoomDetailsPageProps } from "../details/RoomDetailsPage";
import type { RoomPage } from "./use-page-stack";

interface PageOverThreadProps extends RoomDetailsPageProps {
  page: RoomPage;
  /** Another page covers this one. */
  isCovered: boolean;
  onOpenFind: (findId: string) => void;
  onShare: (finds: readonly Find[]) => void;
}

/** One of the pages that belong to a room. */
export function PageOverThread({ isCovered, ...props }: PageOverThreadProps) {
  return (
    <PageLayer isCovered={isCovered}>
      <Page {...props} />
    </PageLayer>
  );
}

function Page({ page, onShare, onOpenFind, ...details }: Omit<PageOverThreadProps, "isCovered">) {
  const { session, room, reload, onBack } = details;
  switch (page.kind) {
    case "details":
      return <RoomDetailsPage {...details} />;
    case "collection": {
      const collection = room.collections.find(({ id }) => id === page.id);
      return collection ? (
        <RoomCollectionPage {...{ session, room, reload, collection, onBack, onOpenFind }} />
      ) : (
        <GlowPage title="Collection" onBack={onBack}>
          <EmptyNote title="This collection is no longer here." />
        </GlowPage>
      );
    }
    case "find picker":
      return <CuratorixScreen {...session} pick={{ onDone: onShare }} onBack={onBack} />;
    case "zone":
      return <PrivateZoneScreen {...session} roomId={room.id} zoneId={page.id} onClose={onBack} />;
  }
}
