// The quests of a day.

export const names = { name: "text D_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck", follow: "DailyQuest" };
export const demands = {
  key: (key, i, keys) => !(key && keys.indexOf(key) === i) && "should be a key that no earlier quest has",
  reward: must.pairs,
  JumpId: must.given,
};

// The steps of packs count the day's videos by the first one.
export default [
  {
    id: 1, isUsed: 1, name: "gifts", progress: 3, type: 1, icon: "item_parcel", rare: 2, key: "A_AD_Watch", reward: [item.primedGuns, 1], activeUp: 10, JumpId: wayTo(UIEnum.ShopUI),
    unlocktype: 1,
  },
];
