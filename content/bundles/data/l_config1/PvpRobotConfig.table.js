// Robots that play in place of another player, from the weakest to the strongest.

export const names = { ShipIDs: "PlayerShip" };

const hangar = ["kestrel", "lamplighter", "thistle", "anvil"];

// Of each strength, one robot begins well, one ends well, and one has good and bad moments, so that the lead changes hands.
const tempers = [i => Math.max(-1, 1 - i / 4), i => Math.min(1, i / 4 - 1), i => i % 4 < 2 ? 1 : -1];

export default range(1, 5).flatMap(strength => tempers.map((temper, variant) => ({
  id: strength * 10 + variant + 1,
  RobotStrength: strength,
  ShipIDs: range(0, 1).map(i => ship[hangar[(variant + i) % hangar.length]] + 100 * strength),
  AtkRange: [8500 + 300 * strength, 9500 + 300 * strength],
  RankScoreRange: [9000, 11000],
  LossHpRate: 1000 - 100 * strength,
  DeathRate: 25 - 4 * strength,
  GetScoreRatio: matchWaves.map(i => round((1.05 + 0.01 * strength) * (1 + 0.3 * temper(i)), 2)),
  TimeRatio: matchWaves.map(() => round(0.42 - 0.02 * strength, 2)),
  UseItemRate: 2000 + 800 * strength,
  ItemHitRate: 9000 - 800 * strength,
})));
