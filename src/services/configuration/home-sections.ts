import { fieldsOf } from "../http/json-record";

export const HOME_SECTION_IDS = [
  "keyboard",
  "voice",
  "also_write",
  "night_prompt",
  "your_move",
] as const;
export type HomeSectionId = (typeof HOME_SECTION_IDS)[number];

/** Which sections the home screen starts with. */
interface LaunchConfig {
  sections: readonly HomeSectionId[];
}

export const DEFAULT_LAUNCH_CONFIG: LaunchConfig = {
  sections: ["voice", "also_write", "keyboard"],
};

export const isHomeSectionId = (id: unknown): id is HomeSectionId =>
  HOME_SECTION_IDS.some((known) => known === id);

export const parseLaunchConfig = (value: unknown): LaunchConfig => ({
  sections: parseHomeSections(fieldsOf(value).sections),
});

/** The known sections in the order received, each once; the default ones when none is left. */
export function parseHomeSections(value: unknown): readonly HomeSectionId[] {
  const known = Array.isArray(value) ? value.filter(isHomeSectionId) : [];
  return known.length > 0 ? [...new Set(known)] : DEFAULT_LAUNCH_CONFIG.sections;
}

/** Keeps the two sections on writing together. */
export function placeAlsoWriteUnderVoice(
  sections: readonly HomeSectionId[],
): readonly HomeSectionId[] {
  const alsoWrite = sections.indexOf("also_write");
  const voice = sections.indexOf("voice");
  if (alsoWrite < 0 || voice < 0 || alsoWrite === voice + 1) return sections;

  const others = sections.filter((id) => id !== "also_write");
  const under = others.indexOf("voice") + 1;
  return [...others.slice(0, under), "also_write", ...others.slice(under)];
}
