/*
 * Checks how analyses and collections are turned into cards: which picture is chosen, how a status
 * is worded and how saves are counted. Each case changes a few fields of one base item.
 */
import type { CreatorPackItem } from "../../analyzer/analyses-client";
import { analysisCard, collectionCard } from "./recent-cards";

/**
 * The cover is a single blank, which must count as no cover; otherwise the cases without one would
 * not reach the thumbnail or the post's own picture.
 */
const item: CreatorPackItem = {
  id: "a1",
  title: "Rain",
  topic: "Weather",
  kind: "video",
  status: "ready",
  url: "",
  created_at: "",
  has_thumb: true,
  cover: " ",
};
const THUMB = "/api/v1/analyzer/a1/thumbnail";
const OWN = "https://pictures.example/rain.jpg";
const POST = "https://youtu.be/dQw4w9WgXcQ";

test.each([
  ["a file", {}, { cover: "", thumbPath: THUMB }],
  ["a file without a picture", { has_thumb: false }, { cover: "", thumbPath: undefined }],
  ["a post elsewhere", { url: "https://a.example/x" }, { cover: "", thumbPath: THUMB }],
  ["a known post", { url: POST }, { cover: expect.stringMatching("/dQw4w9WgXcQ/") }],
  ["a post with a cover", { url: POST, cover: OWN }, { cover: OWN, thumbPath: undefined }],
])("the picture of %s comes from where it is", (_, changes, picture) => {
  // Only the fields named in the case are compared, so "a known post" says nothing about
  // thumbPath.
  expect(analysisCard({ ...item, ...changes }, jest.fn())).toMatchObject(picture);
});

test.each([
  ["ready", "Ready"],
  ["done", "Ready"],
  ["failed", "Failed"],
  ["cancelled", "Stopped"],
  ["pending", "Working"],
  ["transcribing", "Working"],
])("an analysis that is %s reads %s", (status, detail) => {
  expect(analysisCard({ ...item, status }, jest.fn()).detail).toBe(detail);
});

test.each([
  [0, "0 saves"],
  [1, "1 save"],
])("a collection of %i has %s", (count, detail) => {
  expect(collectionCard({ category: "Art", count, fresh: 0 }, jest.fn()).detail).toBe(detail);
});
