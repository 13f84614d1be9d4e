// The quests of a day.

export const names = { name: "text D_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck", follow: "DailyQuest" };
export const demands = {
  key: (key, i, keys) => !(key && keys.indexOf(key) === i) && "should be a key that no earlier quest has",
  reward: must.pairs,
  JumpId: must.given,
};
