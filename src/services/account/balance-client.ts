import { request } from "../http/core-request";

/** What the user can stake on the fights in rooms. */
export const fetchPulse = (baseUrl: string, deviceKey: string) =>
  request<{ balance?: number }>(baseUrl, deviceKey, "GET", "/api/v1/battlezone/pulse/");

/** The volts that the user can stake on battles; `refilled_on` begins with a date. */
export const fetchPurse = (baseUrl: string, deviceKey: string) =>
  request<{ balance?: number; refilled_on?: string }>(
    baseUrl,
    deviceKey,
    "GET",
    "/api/v1/battlezone/purse/",
  );
