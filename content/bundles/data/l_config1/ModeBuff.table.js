// What the player's ship starts every battle of a mode with. Each mode needs its row.

export const names = { buffEffects: "HighAction" };

const missions = 11, bosses = 12, endless = 13, test = 14, trial = 15, event = 16, infinity = 17, duel = 18, newInfinity = 19, survival = 20, gold = 21, equipment = 22, maze = 23, rogue = 141;

export default [missions, bosses, endless, test, trial, event, infinity, duel, newInfinity, survival, gold, equipment, maze, rogue]
  .map(id => ({ id, buffEffects: [action.hitSafety, action.nearDeath, action.lastBlow] }));
