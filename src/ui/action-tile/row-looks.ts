/*
 * Holds the two looks that a TileRow can be given. The one for the glow is a constant, while the
 * one for a plain page is built for each item from a SoftLook, the item's well and tag tone, and
 * whether it is selected. Both fill the same RowLook, so the row itself needs no branches for its
 * background.
 */
import type { TextStyle, ViewStyle } from "react-native";
import { homeGlowCardFace, homeOnGlow } from "../glow/glow";
import { homeLook, homeUiFace } from "../look/home-look";
import { homeCardShadow, homeSoftShadow } from "../look/shadows";
import type { ActionTileItem } from "./item";
import { type SoftLook, tagStyle, wellTint } from "./soft-look";

/** All that tells a row on the glow from one on a plain page. */
export interface RowLook {
  ripple: string;
  pressScale: number;
  row: ViewStyle;
  well: ViewStyle;
  /**
   * The icon, title, lede and chevron are plain colours because TileRow has their sizes or draws
   * them as shapes. The tag, cta and plus are whole text styles, since TileRow adds nothing to
   * them.
   */
  icon: string;
  title: string;
  tag: TextStyle;
  lede: string;
  pill: ViewStyle;
  cta: TextStyle;
  plus: TextStyle;
  chevron: string;
}

/**
 * Shared by the cta and the plus so that they match. The plate colour is for text on the pill,
 * whose fill is homeOnGlow.ink.
 */
const onPill = { ...homeUiFace("600"), fontSize: 14, lineHeight: 20, color: homeOnGlow.plate };

/**
 * Being a constant, it takes no account of an item's well or tagTone, nor of selection.
 */
export const glowRowLook: RowLook = {
  ripple: "rgba(247, 242, 234, 0.12)",
  pressScale: 0.98,
  row: homeGlowCardFace,
  well: {
    borderRadius: 999,
    borderWidth: 2,
    borderColor: homeOnGlow.ink,
    backgroundColor: homeLook.coral,
    ...homeSoftShadow,
  },
  icon: homeOnGlow.plate,
  title: homeOnGlow.ink,
  tag: {
    ...homeUiFace("500"),
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    fontSize: 11,
    lineHeight: 14,
    color: homeOnGlow.ink,
    backgroundColor: homeOnGlow.chip,
  },
  lede: homeOnGlow.muted,
  pill: {
    minHeight: 36,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.ink,
    ...homeSoftShadow,
  },
  cta: onPill,
  plus: onPill,
  chevron: homeOnGlow.muted,
};

/**
 * A selected row changes its fill and its lede together, so that the lede keeps a colour meant for
 * that fill. The border width of the well is set here because wellTint gives only colours.
 */
export function softRowLook(look: SoftLook, item: ActionTileItem, selected: boolean): RowLook {
  return {
    ripple: "rgba(18, 18, 18, 0.08)",
    pressScale: 0.99,
    row: {
      borderWidth: 1,
      borderColor: look.edge,
      backgroundColor: selected ? look.selected : look.white,
      ...homeCardShadow,
    },
    well: { borderRadius: 16, borderWidth: 1, ...wellTint(look, item.well) },
    icon: look.noir,
    title: look.noir,
    tag: tagStyle(look, item.tagTone),
    lede: selected ? look.selectedLede : look.noir50,
    pill: { paddingHorizontal: 12, paddingVertical: 6, backgroundColor: look.pill },
    cta: { ...homeUiFace("600"), fontSize: 11, lineHeight: 14, color: look.bright },
    plus: { ...homeUiFace("700"), fontSize: 12, lineHeight: 14, color: look.bright },
    chevron: look.noir30,
  };
}
