// Rewards for time spent in the game.

export const names = { LimitMission: "Mission", boxReward: countsOf("STRItem"), activityDes: "text" };

const slot = row => row.boxKey ?? 0;

// The rows are sorted by slot. A slot can have several rows, and the later ones are for players who have won more missions.
export const demands = {
  boxKey: must.stepFrom(0),
  // In other tables 0 means no mission, but here a row with 0 would never be shown.
  LimitMission: (mission = 0) => mission <= 0 && "should be a mission",
  activity: (time = 0, i, _, rows) => rows.some(row => slot(row) < slot(rows[i]) && (row.activity ?? 0) >= time) && "should be more than in the slots before",
  weight: must.within(0, 100),
  boxReward: must.pairs,
};

// Minutes of play and their reward, which a video doubles. "weight" is the place on the window's bar, beside the box.
const boxes = [
  [5, [item.primedGuns, 1]],
  [15, [item.repairFoam, 1]],
  [30, [item.spareCharge, 1]],
  [60, [item.diamond, 5, item.spareCharge, 1]],
];

export default boxes.map(([minutes, boxReward], i) => ({
  id: i + 1, boxKey: i, LimitMission: 1001, activity: 60 * minutes, weight: Math.round(100 * (i + 0.5) / boxes.length), boxReward, activityDes: `Online_minutes${minutes}`,
}));
