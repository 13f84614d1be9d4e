// The tasks of a day: any six of them bring the 100 points that turn the wheel. README.md explains the amounts.

export const names = { name: "text D_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck", follow: "DailyQuest" };
export const demands = {
  key: (key, i, keys) => !(key && keys.indexOf(key) === i) && "should be a key that no earlier task has",
  reward: must.pairs,
  activeUp: (_, i, points) => i === 0 && points.toSorted((a, b) => a - b).slice(0, -2).reduce((sum, one) => sum + one, 0) < 100
    && "the tasks without the two that give most points should still give 100, because a player with nothing left to raise must skip two",
  JumpId: must.given,
};

// Tasks that measure a play counter. The window lists them in this order, only the first one stands further down.
const counts = [
  // The steps of packs (PackStepRwd) read the day's videos from this task's counter, so the row has to stay.
  { name: "gifts", key: "A_AD_Watch", progress: 3, icon: "item_parcel", reward: [item.primedGuns, 1], activeUp: 10, at: UIEnum.ShopUI },
  { name: "wins", key: "P_M1Count", progress: 3, icon: "mission_battle", reward: [item.diamond, 2], at: UIEnum.SelectMissionUI },
  { name: "kills", key: "B_KillEnemyCount", progress: 300, icon: "buff_sureAim", reward: [item.spareCharge, 1], at: UIEnum.SelectMissionUI },
  { name: "ships", key: "A_Ship_Level_Count", progress: 1, icon: "ship_kestrel", reward: [item.diamond, 2], at: UIEnum.ShipCustomUI },
  { name: "slots", key: "A_Solt_UpLevel_Count", progress: 1, icon: "equip_plate", reward: [item.diamond, 2], at: UIEnum.EquipmentUI },
  { name: "goods", key: "A_BuyDailyGoods", progress: 1, icon: "item_bundle", reward: [item.diamond, 2], at: UIEnum.ShopUI },
  { name: "rests", key: "A_GetIdleReward", progress: 1, icon: "item_log", reward: [item.repairFoam, 1], at: UIEnum.HangupUI },
].map(quest => ({ type: 1, ...quest }));

const clocks = { name: "clocks", type: 2, key: "T_Clocks", progress: 1, time: 1800, icon: "pilot_sol", reward: [item.diamond, 2], at: UIEnum.SelectMissionUI };

export default [...counts, clocks].map(({ at, ...quest }, i) => ({ id: i + 1, isUsed: 1, activeUp: 18, rare: 2, JumpId: wayTo(at), unlocktype: 1, weight: i === 0 ? 45 : 100 - 10 * i, ...quest }));
