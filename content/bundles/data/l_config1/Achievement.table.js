// Achievements and their rewards, which a video doubles. README.md explains the amounts.

export const names = { name: "text A_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck" };
export const demands = {
  id: (id, i, _, rows) => id !== rows[i].MainID * 1000 + rows[i].level && "should be MainID times 1000, plus level",
  MainID: (line, i, lines) => line !== lines[i - 1] && lines.indexOf(line) < i && "rows with the same MainID should follow one another",
  level: (level, i, levels, rows) => level !== (rows[i].MainID === rows[i - 1]?.MainID ? levels[i - 1] + 1 : 1) && "should be 1, 2, 3 and so on for each MainID",
  nextLvId: must.chain(row => row.MainID),
  reward: must.pairs,
};

// Each line has a play counter, the goals that it must reach one after another, a sprite, and the screen where the player can work towards the goals. The title is the text with the line's number.
const lines = [
  ["B_KillEnemyCount", [1000, 5000, 15000, 40000, 100000], "buff_sureAim", UIEnum.SelectMissionUI],
  ["A_DailyLoginGame", [3, 7, 14, 30, 60], "item_energy", UIEnum.SelectMissionUI],
  ["A_DailyTaskObtain", [10, 50, 120, 250, 500], "item_activity", UIEnum.DailyQuestUI],
  ["A_OpenSupply_Count", [5, 30, 100, 250, 500], "item_parcel", UIEnum.SupplyBoxUI],
  ["A_GetIdleReward", [5, 20, 50, 100, 200], "item_log", UIEnum.HangupUI],
  ["P_Mission_Play_Count", [10, 50, 150, 400, 1000], "ship_kestrel", UIEnum.SelectMissionUI],
  ["P_InfinityMission_Pass_Count", [3, 10, 25, 40, 60], "home_missions1", UIEnum.EndlessMainUI],
  ["A_Pilot_Level_Count", [5, 20, 50, 100, 200], "item_notes", UIEnum.PilotMainUI],
];

export default lines.flatMap(([key, goals, icon, screen], i) => goals.map((progress, step) => ({
  id: (i + 1) * 1000 + step + 1,
  MainID: i + 1,
  level: step + 1,
  nextLvId: step < goals.length - 1 ? (i + 1) * 1000 + step + 2 : -1,
  name: i + 1,
  progress,
  icon,
  key,
  reward: [item.diamond, 2 + 2 * step],
  JumpId: wayTo(screen),
})));
