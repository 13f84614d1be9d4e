// The ranks for the score in survival matches. There is only one rank, with one box.

export const names = { Name: "text", SupplyBox: "STRItem" };

export default [{ id: 1, Name: "Beta_LastLight", ScoreSection: [0, 1000000], SupplyBox: `${item.lightBox}`, Matchs: [1, 100] }];
