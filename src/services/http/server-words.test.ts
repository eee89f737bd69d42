import { ApiError } from "./api-error";
import { serverWords } from "./server-words";

test.each([
  [new ApiError(409, " You are friends already. "), "You are friends already."],
  [new ApiError(0, "Timed out after 12s (/friends)", "Timed out after 12s"), "Timed out after 12s"],
  [new ApiError(404, "Not Found"), "Could not open"],
  [new ApiError(500, "Request failed"), "Could not open"],
  [new ApiError(200, ""), "Could not open"],
  [new ApiError(504, '{"message":"Timed out"}'), "Could not open"],
  [new TypeError("Failed to fetch"), "Could not open"],
  [undefined, "Could not open"],
])("%s reads %j", (failure, words) => {
  expect(serverWords(failure, "Could not open")).toBe(words);
});
