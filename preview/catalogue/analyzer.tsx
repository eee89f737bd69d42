import { useState } from "react";
import type { CreatorPackItem } from "../../src/analyzer/analyses-client";
import {
  ReelCreatorView,
  type ReelCreatorViewProps,
} from "../../src/analyzer/input/ReelCreatorView";
import type { PickedMedia } from "../../src/analyzer/types";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { Opens } from "./Opens";

const nothing = async () => {};

const analysis = (id: string, title: string, status: string): CreatorPackItem => ({
  id,
  title,
  status,
  topic: "",
  kind: "link",
  url: "",
  created_at: "",
  has_thumb: false,
  cover: "",
});

const items = [
  analysis(
    "1",
    "Painting a monsoon window in gouache, from the first wash to the last drop",
    "running",
  ),
  analysis("2", "Ragi dosa", "ready"),
  analysis("3", "Too dark to see", "failed"),
  analysis("4", "Fern in four colours", "cancelled"),
  analysis("5", "The fifth, which only the whole list shows", "ready"),
];
const recent = { items, errorBelow: () => "", isFirstLoad: false, reload: nothing };

const picked: PickedMedia = {
  uri: "",
  filename: "rainy-street.mp4",
  bytes: 3_000_000,
  mime: "video/mp4",
  kind: "video",
};
const media = { picked, onPick: nothing, onClear: nothing };

const link: ReelCreatorViewProps["link"] = {
  text: "",
  isUsable: false,
  onChange: nothing,
  onClear: nothing,
  onSave: nothing,
  isSaving: false,
  savedNotice: "",
};
const typed = { ...link, text: "https://www.instagram.com/reel/Cx9aBc12/", isUsable: true };

const STATES: Record<string, Partial<ReelCreatorViewProps>> = {
  "Nothing yet": { recent: { ...recent, items: [] } },
  "Recent ones are loading": { recent: { ...recent, items: [], isFirstLoad: true } },
  "Recent ones can't be loaded": {
    recent: { ...recent, items: [], errorBelow: () => "Could not load analyses" },
  },
  "Half a link": { link: { ...link, text: "instagram" } },
  "A link": { link: typed, canAnalyze: true },
  "A link is being kept": { link: { ...typed, isSaving: true }, canAnalyze: true },
  "A link is kept": { link: { ...typed, savedNotice: "Saved to Curatorix" }, canAnalyze: true },
  "A clip": { media, canAnalyze: true },
  "A clip goes up": { media, uploadPercent: 42 },
  "An analysis runs": {
    link: typed,
    openId: "1",
    progress: { percent: 56, stage: "Listening to the sound", isStopping: false, onStop: nothing },
  },
  "An analysis is being stopped": {
    link: typed,
    openId: "1",
    progress: { percent: 56, stage: "", isStopping: true, onStop: nothing },
  },
  "A failure": { media, canAnalyze: true, error: "Upload timed out. Try a shorter clip." },
};

function Analyzer({ state, onBack }: { state: string; onBack: () => void }) {
  const [notes, setNotes] = useState("");
  return (
    <ShellGlowHost>
      <ReelCreatorView
        apiBaseUrl=""
        deviceKey=""
        link={link}
        media={{ ...media, picked: null }}
        notes={{ text: notes, onChange: setNotes }}
        uploadPercent={null}
        progress={null}
        error=""
        canAnalyze={false}
        onAnalyze={nothing}
        recent={recent}
        openId=""
        onOpenRecent={nothing}
        onOpenRecents={nothing}
        onBack={onBack}
        {...STATES[state]}
      />
    </ShellGlowHost>
  );
}

export const analyzerSpecimens = Object.keys(STATES).map((state) => ({
  title: state,
  node: <Opens label={state} screen={(close) => <Analyzer state={state} onBack={close} />} />,
}));
