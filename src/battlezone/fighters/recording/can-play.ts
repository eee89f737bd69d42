const AMAZON_BUCKET = /https?:\/\/[^/]+\.s3[.-][^/]*amazonaws\.com\//;

/** Whether there may be a video behind an address: Amazon shows what it stores to signed ones alone. */
export const canPlay = (address: string): boolean =>
  address !== "" && (!AMAZON_BUCKET.test(address) || address.includes("X-Amz-Signature="));
