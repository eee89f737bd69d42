/** Names one card for as long as it lives. */
export const landingToken = () => `${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;
