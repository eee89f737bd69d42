/*
 * Offers up to three content tools as cards and hands them to `NotchedRail`. Whether a tool is on
 * is told by its handler alone: the parent switches one off by leaving out its prop. The filter
 * keeps the order of the list, and when no handler is given the rail gets an empty list and draws
 * nothing.
 */
import { clipCover, contentMark, curatorixMark, writeMark } from "./marks";
import { NotchedRail } from "./NotchedRail";

interface HomeContentRailProps {
  onOpenAnalyzer?: () => void;
  onOpenCuratorix?: () => void;
  onOpenWriter?: () => void;
}

/** The tools for content, without those that are off. */
export function HomeContentRail(props: HomeContentRailProps) {
  const { onOpenAnalyzer, onOpenCuratorix, onOpenWriter } = props;
  const items = [
    {
      id: "analyzer",
      label: "Content Analyzer",
      line: "A clip or a link",
      tag: "New",
      coverXml: clipCover,
      onPress: onOpenAnalyzer,
    },
    {
      id: "curatorix",
      label: "Content Curatorix",
      line: "Saves and shelves",
      tag: "Keep",
      coverXml: curatorixMark,
      onPress: onOpenCuratorix,
    },
    {
      id: "writer",
      label: "Content writer",
      line: "Lines and people",
      tag: "Write",
      coverXml: writeMark,
      onPress: onOpenWriter,
    },
  ].filter(({ onPress }) => onPress);
  return (
    <NotchedRail
      title="Content"
      lede="Analyzer, curatorix, and writer."
      mark={contentMark}
      items={items}
    />
  );
}
