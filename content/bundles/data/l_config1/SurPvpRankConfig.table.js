// The bands of the survival score. There is one, with one box.

export const names = { Name: "text", SupplyBox: "STRItem" };

export default [{ id: 1, Name: "Beta_LastLight", ScoreSection: [0, 1000000], SupplyBox: `${item.lightBox}`, Matchs: [1, 100] }];
