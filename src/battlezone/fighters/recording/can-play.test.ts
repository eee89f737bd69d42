import { canPlay } from "./can-play";

const BUCKET = "https://zones.s3.eu-west-1.amazonaws.com/7.webm";

test.each([
  ["", false],
  [BUCKET, false],
  [`${BUCKET}?X-Amz-Signature=9c3f`, true],
  ["https://zones.s3-eu-west-1.amazonaws.com/7.webm", false],
  // The bucket is named behind the host: anybody may read it, or nobody.
  ["https://s3.eu-west-1.amazonaws.com/zones/7.webm", true],
  ["https://kiru.example/recordings/7.webm", true],
])("%s can be played: %s", (address, can) => {
  expect(canPlay(address)).toBe(can);
});
