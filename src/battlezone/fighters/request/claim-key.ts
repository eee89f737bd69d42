/** Names a lift that somebody has claimed, among all that wait for the staff. */
export const claimKey = (requestId: string, fightType: string) => `${requestId}:${fightType}`;
