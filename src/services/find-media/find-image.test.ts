import { findImageUrl, imageRequestHeaders, normalizeImageUrl } from "./find-image";

test.each([
  [" //cdn.example/a.jpg ", "https://cdn.example/a.jpg"],
  ["HTTP://cdn.example/a.jpg", "HTTP://cdn.example/a.jpg"],
  [`https://${"a".repeat(3000)}`, `https://${"a".repeat(1992)}`],
  ["data:image/png;base64,aa", ""],
  ["cdn.example/a.jpg", ""],
  [null, ""],
  [7, ""],
])("the picture at %j is asked for at %j", (value, address) => {
  expect(normalizeImageUrl(value)).toBe(address);
});

const at = (name: string) => `https://cdn.example/${name}`;

test.each([
  ["its meta", { meta: { og_image: at("a"), thumbnail: at("b") }, payload: {} }, at("b")],
  [
    "a later stage",
    {
      stages: [{ output: {} }, null, { output: { thumbnail: at("c") } }],
      payload: { image_url: at("d") },
    },
    at("c"),
  ],
  ["its context", { payload: { image_url: "soon", context: { thumbnail_url: at("e") } } }, at("e")],
  ["nowhere, where the payload is a text", { payload: "https://cdn.example/f" }, ""],
  ["nowhere without an analysis", undefined, ""],
])("a find's picture comes from %s", (_, analysis, address) => {
  expect(findImageUrl({ analysis })).toBe(address);
});

test.each([
  ["https://scontent.fbcdn.net/a.jpg", "https://www.instagram.com/"],
  ["https://p16.TikTokCDN.com/a.jpg", "https://www.tiktok.com/"],
  ["https://i.ytimg.com/vi/a/hqdefault.jpg", "https://www.youtube.com/"],
  ["https://cdn.example/instagram.jpg", undefined],
  ["instagram", undefined],
])("%s is asked for as if from %s", (address, referer) => {
  expect(imageRequestHeaders(address)?.Referer).toBe(referer);
});
