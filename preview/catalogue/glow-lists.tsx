/*
 * Shows lists of made-up finds that arrive page by page, and the head of a list of cards, as
 * specimens for the catalogue. A specimen opens Finds or Shelf with a count. The count goes to
 * useFinds, which makes up the pages on the spot, and what it returns goes to PagedScroll, with
 * card to draw each find. Finds keeps to the plain form, while Shelf adds columns, a header, a
 * labelled button and a fuller note for the empty case.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { ApiError } from "../../src/services/http/api-error";
import { usePages } from "../../src/services/server-data/use-pages";
import { EmptyNote } from "../../src/ui/glow/EmptyNote";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowPage } from "../../src/ui/glow/GlowPage";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";
import { glowLook, glowText } from "../../src/ui/glow/glow-look";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { type CardLayout, LayoutHead } from "../../src/ui/glow/LayoutHead";
import { PagedScroll } from "../../src/ui/glow/PagedScroll";
import { RoundAddButton } from "../../src/ui/glow/RoundAddButton";
import { Text } from "../../src/ui/text";
import { Opens } from "./Opens";

interface Find {
  id: string;
  title: string;
}

/** So many finds, page by page. The first doesn't fill the screen, and the third is refused until somebody tries again. */
function useFinds(count: number) {
  // A ref and not state: lifting the refusal needs no new drawing, and fetchPage reads the value
  // of the moment. Each mounted list has its own, so a list opened anew refuses again.
  const isRefused = useRef(true);
  // The count is part of the key, so that lists of different lengths don't get each other's pages.
  const pages = usePages<Find>({
    queryKey: ["catalogue", "library", String(count)],
    // The cursor is the number of finds already given, as text. Of 5000 finds the pages hold 1 to
    // 3, 4 to 103, 104 to 203 and so on, and the last holds 4904 to 5000.
    async fetchPage(before) {
      const start = Number(before ?? 0);
      // Half a second in which the loading state can be seen. The refusal too comes only after it.
      await new Promise((resolve) => setTimeout(resolve, 500));
      // Any other failure would be asked for again by itself.
      if (start === 103 && isRefused.current) throw new ApiError(400, "");
      const end = Math.min(count, start === 0 ? 3 : start + 100);
      const items = Array.from({ length: end - start }, (_, i) => ({
        id: String(start + i + 1),
        title: `Find ${start + i + 1}`,
      }));
      // A null cursor ends the list. With a count of 3 the first page already reaches the end, and
      // with 0 it is empty and the last at once.
      return { items, next_cursor: end < count ? String(end) : null, total: count };
    },
    failed: { first: "Could not load your finds", next: "Could not load more" },
  });
  const tryAgain = () => {
    // Lifted before the page is asked for again, as fetchPage would otherwise throw for start 103
    // once more.
    isRefused.current = false;
    return pages.tryAgain();
  };
  // Stands after the spread to replace the tryAgain of pages, which by itself would leave the
  // refusal in place.
  return { ...pages, tryAgain };
}

/**
 * The sentence comes one to three times, so that neighbours differ in height: find 1 has it twice,
 * find 2 three times, find 3 once.
 */
const card = ({ title, id }: Find) => (
  <View style={[glowLook.card, { flexGrow: 1, gap: 4 }]}>
    <Text style={glowText.title}>{title}</Text>
    <Text style={glowText.lede}>{"Saved from another app. ".repeat(1 + (Number(id) % 3))}</Text>
  </View>
);

function Finds({ count, onBack }: { count: number; onBack: () => void }) {
  return (
    <ShellGlowHost>
      <GlowPage title="Finds" signature="kept" onBack={onBack}>
        <PagedScroll pages={useFinds(count)} empty="Nothing saved yet">
          {card}
        </PagedScroll>
      </GlowPage>
    </ShellGlowHost>
  );
}

function Shelf({ count, onBack }: { count: number; onBack: () => void }) {
  // Kept in a variable because two places need it: the scroll takes the pages, and the button in
  // the empty note takes reload.
  const finds = useFinds(count);
  return (
    <ShellGlowHost>
      <GlowPage title="Shelf" onBack={onBack}>
        <PagedScroll
          pages={finds}
          columns={2}
          header={<Text style={glowText.lede}>Everything about places to eat.</Text>}
          loadMoreLabel="Load more saves"
          empty={
            <EmptyNote title="Nothing on this shelf" text="Paste a link to keep it here.">
              <GlowButton label="Add a save" onPress={finds.reload} />
            </EmptyNote>
          }
        >
          {card}
        </PagedScroll>
      </GlowPage>
    </ShellGlowHost>
  );
}

function HeadOfCards() {
  const [layout, setLayout] = useState<CardLayout>("grid");
  return (
    <View style={{ gap: 16, padding: 16, backgroundColor: HOME_GLOW_CANVAS }}>
      <LayoutHead
        title="Rooms"
        count="12 rooms"
        layout={layout}
        labels={{ grid: "Side by side", list: "Below each other" }}
        onLayout={setLayout}
      />
      <RoundAddButton label="Add a room" onPress={() => {}} />
    </View>
  );
}

export const glowListSpecimens = [
  {
    title: "A list that goes on by itself, with a page that is refused at first",
    node: (
      <Opens
        label="Five thousand finds"
        screen={(close) => <Finds count={5000} onBack={close} />}
      />
    ),
  },
  {
    title: "A list that ends",
    node: <Opens label="Three finds" screen={(close) => <Finds count={3} onBack={close} />} />,
  },
  {
    title: "An empty list",
    node: <Opens label="No finds" screen={(close) => <Finds count={0} onBack={close} />} />,
  },
  {
    title: "Two columns, a header, and a button for the next page",
    node: <Opens label="A shelf" screen={(close) => <Shelf count={5000} onBack={close} />} />,
  },
  {
    title: "An empty list with a way on",
    node: <Opens label="An empty shelf" screen={(close) => <Shelf count={0} onBack={close} />} />,
  },
  { title: "The head of a list of cards, and what adds to it", node: <HeadOfCards /> },
];
