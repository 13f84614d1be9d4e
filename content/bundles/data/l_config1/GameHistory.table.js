// Milestones on a player's way through the game.

export const names = { HistoryName: "text", reward: countsOf("STRItem"), JumpId: "JumpUICheck", ShowIcon: "sprite" };

export const demands = { reward: must.pairs };
