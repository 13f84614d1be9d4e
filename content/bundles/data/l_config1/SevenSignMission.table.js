// Missions of a player's first seven days.

export const names = { lang_ID: "text", Reward: countsOf("STRItem"), StageId: "Mission", JumpId: "JumpUICheck" };

export const demands = {
  Day: must.both(must.stepFrom(1), must.within(1, 7)),
  Reward: must.numbers(2),
  StageId: (stage = 0, i, _, rows) => (stage > 0) !== (rows[i].Type === "C_PassStage") && "rows of the type \"C_PassStage\" need a StageId, and all others should have none",
};

// The play counter that is measured, the screen where the player can work towards the goal, and the text. Without a text, the mission has the one that the season pass uses.
const kinds = {
  stage: ["C_PassStage", UIEnum.SelectMissionUI, "SevenSign_stage"],
  hardStage: ["C_PassStage", UIEnum.SelectMissionUI, "SevenSign_hardStage"],
  days: ["A_SevenDaySignLoginGame", UIEnum.SelectMissionUI, "SevenSign_days"],
  kills: ["B_KillEnemyCount", UIEnum.SelectMissionUI],
  rests: ["A_GetIdleReward", UIEnum.HangupUI],
  ships: ["A_Ship_Level_Count", UIEnum.ShipCustomUI],
  slots: ["A_Solt_UpLevel_Count", UIEnum.EquipmentUI],
  supplies: ["A_OpenSupply_Count", UIEnum.SupplyBoxUI, "SevenSign_supplies"],
  gifts: ["A_AD_Watch", UIEnum.ShopUI, "D_gifts"],
  bosses: ["P_BossChallenge_Pass_Count", UIEnum.BossMainUI],
  wingmen: ["A_WingmanLevel_Count", UIEnum.WingmanCustomUI],
  pilots: ["A_Pilot_Level_Count", UIEnum.PilotMainUI],
  runs: ["P_ResourceChallenge_Pass_Count", UIEnum.ResourceChallengeUI, "SevenSign_runs"],
};

// A player who wins two or three new missions a day, in the order in which home leads to them, can do all of these in time. For the last ones there are two more days.
const days = [
  { days: 1, stage: 1003, kills: 200, ships: 3, gifts: 2 },
  { days: 2, stage: 1005, rests: 2, slots: 3, supplies: 1 },
  { days: 3, stage: 1007, kills: 1200, bosses: 1, wingmen: 2 },
  { days: 4, stage: 1010, ships: 10, runs: 2, pilots: 2 },
  { days: 5, hardStage: 1102, slots: 12, supplies: 6, bosses: 4 },
  { days: 6, hardStage: 1105, kills: 4000, wingmen: 8, runs: 5 },
  { days: 7, hardStage: 1108, ships: 20, pilots: 8, gifts: 20 },
];

const rewards = [[item.diamond, 5], [item.spareCharge, 1], [item.primedGuns, 1], [item.repairFoam, 1], [item.primedGuns, 1]];

export default days.flatMap((missions, day) => Object.entries(missions).map(([kind, goal], i) => {
  const [Type, screen, lang_ID = `MedalMission_${kind}`] = kinds[kind];
  const isStage = Type === "C_PassStage";
  return {
    id: 100 * (day + 1) + i + 1, Type, lang_ID, Count: isStage ? 1 : goal, StageId: isStage ? goal : 0, Score: 10, Day: day + 1, Reward: rewards[i], JumpId: wayTo(screen),
  };
}));
