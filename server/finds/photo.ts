/** How the files of pictures begin, as Base64 text. */
const TYPES = {
  "/9j/": "image/jpeg",
  iVBORw0KGgo: "image/png",
  UklGR: "image/webp",
  R0lGOD: "image/gif",
};

export function photoAnswer(base64: string): Response {
  const known = Object.entries(TYPES).find(([start]) => base64.startsWith(start));
  const type = known?.[1] ?? "application/octet-stream";
  return new Response(Buffer.from(base64, "base64"), { headers: { "Content-Type": type } });
}
