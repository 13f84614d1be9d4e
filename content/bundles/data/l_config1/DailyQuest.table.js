// The quests of a day.

export const names = { name: "text D_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck", follow: "DailyQuest" };
export const demands = { key: (key, i, keys) => keys.indexOf(key) < i && "an earlier quest has it too", reward: must.pairs };
