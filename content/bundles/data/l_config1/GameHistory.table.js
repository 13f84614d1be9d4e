// Goals on a player's way through the game, the next ones first. README.md explains the amounts.

export const names = { HistoryName: "text", reward: countsOf("STRItem"), JumpId: "JumpUICheck", ShowIcon: "sprite" };

export const demands = { reward: must.pairs };

// The play counter, a picture, and the screen where the player can work towards the goal
const kinds = {
  wins: ["P_M1Count", "mission_battle", UIEnum.SelectMissionUI],
  levels: ["A_Ship_Level_Count", "ship_kestrel", UIEnum.ShipCustomUI],
  stars: ["A_Ship_Star_Count", "icon_xingxing3", UIEnum.ShipCustomUI],
  slots: ["A_Solt_UpLevel_Count", "equip_plate", UIEnum.EquipmentUI],
  hunts: ["P_BossChallenge_Pass_Count", "mission_boss", UIEnum.BossMainUI],
  wingmen: ["A_WingmanLevel_Count", "wingman_bobbin1", UIEnum.WingmanCustomUI],
  crew: ["A_PilotCount", "pilot_wick", UIEnum.PilotMainUI],
  rank: ["A_MilitaryRank", "item_feats", UIEnum.MilitaryRankUI],
};

// Missions that end with a boss, in the middle and at the end of each planet, and the reward for winning them
const bosses = { 1005: item.kestrelPlans, 1010: item.bobbinPieces, 2005: item.lamplighterPlans, 2010: item.wickBadges, 3005: item.glimPieces, 3010: item.anvilPlans };

const way = [
  "wins 3", "levels 5", 1005, "slots 3", "hunts 1", "stars 1", "wingmen 5", "wins 10", "crew 1", 1010,
  "rank 5", "levels 20", "wins 20", "slots 15", 2005, "stars 3", "hunts 10", "wins 35", "crew 3", 2010,
  "wingmen 20", "rank 12", "wins 50", "levels 50", 3005, "hunts 25", "wins 70", "stars 6", "crew 5", 3010,
];

export default way.map((goal, i) => {
  const row = { id: i + 1, IfShow: 1 };
  if (bosses[goal])
    return { ...row, HistoryName: `Story_${goal}`, progress: 1, reward: [bosses[goal], 1], HistoryKey: `P_M1${goal}`, JumpId: wayTo(UIEnum.SelectMissionUI), ShowIcon: "mission_boss" };
  const [kind, progress] = goal.split(" ");
  const [HistoryKey, ShowIcon, screen] = kinds[kind];
  return { ...row, HistoryName: `Story_${kind}`, progress: Number(progress), reward: [item.diamond, 5], HistoryKey, JumpId: wayTo(screen), ShowIcon };
});
