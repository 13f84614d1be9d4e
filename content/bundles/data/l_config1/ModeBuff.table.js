// What the player's ship starts every battle of a mode with.

export const names = { buffEffects: "HighAction" };

export default Object.values(BattleMode).map(id => ({ id, buffEffects: [action.hitSafety, action.nearDeath, action.lastBlow] }));
