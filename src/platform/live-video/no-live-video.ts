/** The host app has no live video: trying again changes nothing. */
export class NoLiveVideo extends Error {}
