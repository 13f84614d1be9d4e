// Robots that play in place of another player, from the weakest to the strongest.

export const names = { ShipIDs: "PlayerShip" };

const waves = range(1, 20);
const hangar = ["kestrel", "lamplighter", "thistle", "anvil"];

export default range(1, 5).flatMap(strength => range(1, 3).map(variant => ({
  id: strength * 10 + variant,
  RobotStrength: strength,
  ShipIDs: range(0, 2).map(i => ship[hangar[(variant + i) % hangar.length]] + 100 * strength),
  AtkRange: [8500 + 300 * strength, 9500 + 300 * strength],
  RankScoreRange: [9000, 11000],
  LossHpRate: 420 - 60 * strength,
  DeathRate: 110 - 20 * strength,
  GetScoreRatio: waves.map(() => round(0.55 + 0.08 * strength + 0.03 * variant, 2)),
  TimeRatio: waves.map(() => round(1.3 - 0.08 * strength, 2)),
  UseItemRate: 2000 + 800 * strength,
  ItemHitRate: 9000 - 800 * strength,
})));
