/** What the bar keeps for its edges, the assistant, the three other tabs and the gaps between them. */
const TAKEN = 256;
/** The tab's icon. */
const MARK = 22;
const BORDER = 2;
const LETTERS = 14;
/** Smaller letters than these take the icon's room. */
const READABLE = 10;

const WIDE = { gap: 6, paddingHorizontal: 10 };
const TIGHT = { gap: 4, paddingHorizontal: 6 };

/**
 * The measures of the tab that shows its label. On a narrow phone, or with large text, first the space
 * around the label gives way, then its letters do, and at last the icon, so that it can always be read whole.
 */
export function fitSelectedTab(window: { width: number; fontScale: number }, labelEms: number) {
  const lettersWith = ({ gap, paddingHorizontal }: typeof WIDE, beside = MARK + gap) => {
    const room = window.width - TAKEN - BORDER - beside - 2 * paddingHorizontal;
    return room / (labelEms * window.fontScale);
  };
  const space = lettersWith(WIDE) >= LETTERS ? WIDE : TIGHT;
  const hasMark = lettersWith(space) * window.fontScale >= READABLE;
  const letters = hasMark ? lettersWith(space) : lettersWith(space, 0);
  return { space, hasMark, fontSize: Math.min(LETTERS, letters) };
}
