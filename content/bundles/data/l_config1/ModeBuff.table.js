// The effects that the player's ship has from the start of every battle of a mode.

export const names = { buffEffects: "HighAction" };

export default Object.values(BattleMode).map(id => ({ id, buffEffects: [action.hitSafety, action.nearDeath, action.lastBlow] }));
