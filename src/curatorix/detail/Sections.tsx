import type { FindDetailModel } from "./find-detail-model";
import { SectionCard, SectionCopy } from "./SectionCard";
import { SectionContent } from "./SectionContent";
import { sectionsOf } from "./sections-of";
import { useCopiedSection } from "./use-copied-section";

interface SectionsProps {
  model: FindDetailModel;
  onTagPress?: (tag: string) => void;
}

/** The cards of an analysis. */
export function Sections({ model, onTagPress }: SectionsProps) {
  const { copied, copy: take } = useCopiedSection();
  return sectionsOf(model).map((section) => {
    const { heading, icon, meta, copy } = section;
    const onCopy = copy && (() => void take(heading, copy.text));
    return (
      <SectionCard
        key={heading}
        heading={heading}
        icon={icon}
        side={
          <SectionCopy
            copied={copied === heading}
            meta={meta}
            label={copy?.label}
            onCopy={onCopy}
          />
        }
      >
        <SectionContent section={section} onCopy={onCopy} onTagPress={onTagPress} />
      </SectionCard>
    );
  });
}
