// Goals on the way to a full crew. Each kind is a chain: the next is shown when the one before was claimed.

export const names = { Title: "text", Rewards: countsOf("STRItem"), NextId: "PilotCollectReward" };

// The play counter that is measured, and what it must reach
const chains = [
  ["A_PilotCount", "PilotGoal_crew", [1, 2, 3, 4, 5, 6, 7, 8]],
  ["A_Pilot_Star_Count", "PilotGoal_stars", [1, 3, 6, 10, 15, 25, 40, 60]],
  ["A_Pilot_Level_Count", "PilotGoal_levels", [5, 15, 30, 50, 80, 120, 200, 300]],
];

export default chains.flatMap(([Type, Title, goals], i) => goals.map((Num, step) => ({
  id: (i + 1) * 100 + step + 1,
  MS: i + 1,
  Title,
  Type,
  Num,
  Rewards: [item.notes, 2 * (step + 1), item.diamond, 10 * (step + 1)],
  NextId: step + 1 < goals.length ? (i + 1) * 100 + step + 2 : 0,
})));
