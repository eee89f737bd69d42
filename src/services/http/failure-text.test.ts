import { ApiError } from "./api-error";
import { failureText } from "./failure-text";

test.each([
  [new TypeError("Failed to fetch"), "No connection right now"],
  [new TypeError("Network request failed"), "No connection right now"],
  [new TypeError("NetworkError when attempting to fetch resource."), "No connection right now"],
  [new TypeError("Load failed"), "No connection right now"],
  [new TypeError("undefined is not a function"), "Could not save"],
  [new ApiError(409, "The network of friends is full."), "The network of friends is full."],
  [new ApiError(502, "<html>"), "Could not save"],
  [new ApiError(500, "HTTP 500", ""), "Could not save"],
  [
    new ApiError(0, "Timed out after 12s (https://a.example)", "Timed out after 12s"),
    "Timed out after 12s",
  ],
  [new ApiError(400, "QUOTA_EXCEEDED : Exceeded quota for sign-ins."), "Could not save"],
  [new Error("[auth/internal-error]"), "Could not save"],
  [new ApiError(200, ""), "Could not save"],
  [new Error("AbortError"), "Could not save"],
  [new Error("Error opening the camera"), "Error opening the camera"],
  ["Failed to fetch", "Could not save"],
])("%p reads %j", (failure, words) => {
  expect(failureText(failure, "Could not save")).toBe(words);
});
