// What the player's ship starts every battle of a mode with. Each mode needs its row.

export const names = { buffEffects: "HighAction" };

const { LevelMode, BossChallenge, Interminable, TestMode, TrialMode, EventBattle, InfinityMode, Pvp, SurPvp, RS_Gold, RS_Equip, RS_Maze } = ReportGameMode;
// No report knows these.
const ladder = 19, swarm = 141;

export default [LevelMode, BossChallenge, Interminable, TestMode, TrialMode, EventBattle, InfinityMode, Pvp, ladder, SurPvp, RS_Gold, RS_Equip, RS_Maze, swarm]
  .map(id => ({ id, buffEffects: [action.hitSafety, action.nearDeath, action.lastBlow] }));
