/** What the bar keeps for its edges, the assistant, the three other tabs and the gaps between them. */
const TAKEN = 256;
/** The tab's icon and its border. */
const MARK = 24;
const LETTERS = 14;

const WIDE = { gap: 6, paddingHorizontal: 10 };
const TIGHT = { gap: 4, paddingHorizontal: 6 };

/**
 * The measures of the tab that shows its label. On a narrow phone, or with large text, first the space
 * around the label gives way and then its letters do, so that it always shows whole.
 */
export function fitSelectedTab(window: { width: number; fontScale: number }, labelEms: number) {
  const lettersWith = ({ gap, paddingHorizontal }: typeof WIDE) => {
    const room = window.width - TAKEN - MARK - gap - 2 * paddingHorizontal;
    return room / (labelEms * window.fontScale);
  };
  const space = lettersWith(WIDE) >= LETTERS ? WIDE : TIGHT;
  return { space, fontSize: Math.min(LETTERS, lettersWith(space)) };
}
