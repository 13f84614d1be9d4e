// The quests of a day.

export const names = { name: "text D_*", icon: "sprite", reward: countsOf("STRItem"), JumpId: "JumpUICheck", follow: "DailyQuest" };
