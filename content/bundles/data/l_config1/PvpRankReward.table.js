// The rewards for a win in each rank, as a window lists them. The game does not give rewards by this table.

export const names = { Name: "text", ICON: "sprite", RankRewardName: "text", RankReward: "STRItem" };

export default ranks.map(({ id, Name, icon, ScoreSection, box }) => ({
  id,
  Name,
  ICON: icon,
  ScoreSection,
  RankRewardName: "Rank_winBoxes",
  RankReward: [[item.gold, box.gold, box.gold], ...helps.map(thing => [thing, 0, 1]), [item.notes, 0, notesOfFind], ...findsOfPieces.map(thing => [thing, 0, 1])].map(entry => entry.join("-")).join(";"),
}));
