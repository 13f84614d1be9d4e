// Missions of the event "ship call".

export const names = { MissionDes: "text", Rewards: countsOf("STRItem"), jumpId: "JumpUICheck" };
export const demands = { id: must.count, Rewards: must.pairs };

// Each line has a play counter, how much the counter must grow in a day, and the screen where the player can do this. The reward is a signal, which pays for one call.
export default [
  ["wins", "P_M1Count", 2, UIEnum.SelectMissionUI],
  ["kills", "B_KillEnemyCount", 300, UIEnum.SelectMissionUI],
  ["bosses", "P_BossChallenge_Play_Count", 1, UIEnum.BossMainUI],
  ["supplies", "A_OpenSupply_Count", 1, UIEnum.SupplyBoxUI],
  ["rests", "A_GetIdleReward", 1, UIEnum.HangupUI],
].map(([name, Type, DailyCount, screen], i) => ({ id: i + 1, MissionDes: `CallTask_${name}`, Type, DailyCount, Rewards: [item.signal, 1], jumpId: wayTo(screen) }));
