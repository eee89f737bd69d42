// What lays out pages and their texts: React Native's own layout engine, fonts, and where lines may break.
import { create } from "fontkit";
import { LineBreaker } from "linebreak";
import * as yoga from "yoga-layout/load";

export const loadPackages = async () => ({
  openFont: create,
  LineBreaker,
  yoga: { ...yoga, ...(await yoga.loadYoga()) },
});
