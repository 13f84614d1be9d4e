// Missions of the season pass: every season has its own selection.

export const names = { nextid: "MedalMission", missionDes: "text", reward: countsOf("STRItem"), icon: "sprite" };

// The play counter that is measured, its goals one after another, and a picture
const kinds = {
  wins: ["P_M1Count", [10, 25, 40], "mission_battle"],
  kills: ["B_KillEnemyCount", [500, 2000, 5000], "buff_sureAim"],
  bosses: ["P_BossChallenge_Pass_Count", [3, 10, 20], "mission_boss"],
  days: ["A_DailyLoginGame", [3, 7, 12], "item_energy"],
  ships: ["A_Ship_Level_Count", [5, 20, 40], "ship_kestrel"],
  slots: ["A_Solt_UpLevel_Count", [10, 30, 60], "equip_plate"],
  wingmen: ["A_WingmanLevel_Count", [5, 15, 30], "wingman_bobbin1"],
  pilots: ["A_Pilot_Level_Count", [5, 15, 30], "item_notes"],
  rests: ["A_GetIdleReward", [5, 15, 30], "item_log"],
};

export default medalSeasons.flatMap((season, i) => {
  const first = (i + 1) * 1000 + 1;
  return season.flatMap(name => kinds[name][1].map((progress, step) => ({ name, progress, step }))).map(({ name, progress, step }, n) => ({
    id: first + n,
    // A goal is shown once the one before it was reached.
    nextid: step > 0 ? first + n - 1 : 0,
    missionDes: `MedalMission_${name}`,
    key: kinds[name][0],
    progress,
    reward: [item.medalPoints, 100 * (step + 1)],
    icon: kinds[name][2],
  }));
});
