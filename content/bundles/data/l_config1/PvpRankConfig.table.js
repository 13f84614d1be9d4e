// The ranks of the battles between players, from the lowest to the highest.

export const names = { Name: "text", Icon: "sprite", IconDuanWei: "sprite", Rewards: "STRItem", SupplyBox: "STRItem" };

// In a new season players start with a beginner's score, plus half of what their rank needs above that.
const start = 1000;

export default ranks.map(({ id, Name, icon, ScoreSection, box }) => ({
  id,
  Name,
  Icon: icon,
  IconDuanWei: icon,
  ScoreSection,
  Rewards: `${item.diamond}_${40 * id};${findsOfPieces[Math.min(id, findsOfPieces.length) - 1]}_${2 * id}`,
  SettleScore: start + Math.max(0, ScoreSection[0] - start) / 2,
  SupplyBox: `${box.id}`,
  // 80 % robots of the player's own strength, 20 % one step stronger
  Matchs: [Math.min(id, 5), 80, Math.min(id + 1, 5), 20],
}));
