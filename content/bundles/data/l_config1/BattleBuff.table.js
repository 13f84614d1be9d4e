// The cards that are offered in the middle of a battle.

export const names = { Icon: "sprite", Des: "text", BuffID: "HighAction", Difficulty: "Chapter" };

// Cards of one kind exclude each other; those of kind 0 exclude nothing.
const card = (id, name, Amount, Type, Weight, RecommendRank = 1) => ({ id, BuffID: action[name], Icon: `buff_${name}`, Amount, Des: `Card_${name}`, Type, Weight, RecommendRank, BuffCount: 1 });

const guns = 1, hull = 2, another = 3;

// Another ship is only offered if the player has not brought it into the battle.
const lent = who => ({ Determine: { Key: DetermineKey.ShipUnFight, values: [`${ship[who]}`] } });

// No repair is offered while the ship is nearly undamaged.
const repairs = card => ({ ...card, Determine: { Key: DetermineKey.Less, values: ["<CA_GetHPPer>", "90"] } });

// Cards against bosses are only offered while a boss is still to come.
const forBosses = card => ({ ...card, Determine: { Key: DetermineKey.Equal, values: ["<DA_BossAhead>", "1"] } });

// While a card still has an effect, it isn't offered again, because it would only restart this effect.
const once = card => ({ ...card, Determine: { Key: DetermineKey.NotHasBuff, values: [`${card.BuffID}`] } });

// In the infinity mode, a card can be taken several times. An offer has one card for the guns and one for the hull, both from the first group, and one card from the other group. No card removes bullets from the field.
const serving = 1, besides = 3;
const infinityCard = (id, name, Amount, Type, Weight, RecommendRank, BuffCount = 3) =>
  ({ ...card(id, name, Amount, Type, Weight, RecommendRank), CheckType: 1, BuffLevel: 1, BuffGroup: Type === another ? besides : serving, BuffCount });

export default [
  card(1, "hotBarrels", "+15%", guns, 30, 3),
  card(2, "quickLoader", "+10%", guns, 25, 3),
  card(3, "sureAim", "+10%", 0, 25, 2),
  card(4, "hardenedHull", "−12%", hull, 30, 2),
  card(5, "keelSweep", "+6%", hull, 20),
  repairs(card(6, "repair", "+25%", 0, 25)),
  forBosses(card(7, "bossHunter", "+25%", 0, 15, 2)),
  once(card(8, "sparkRain", "", 0, 12, 3)),
  once(card(9, "thornCoat", "", 0, 15)),
  card(10, "goldNose", "+20%", 0, 15),
  once(card(11, "secondSelf", "40 s", another, 25, 2)),
  once(card(12, "turnGlass", "20", 0, 25, 2)),
  card(13, "guardRing", "", 0, 25, 2),
  card(14, "glassLantern", "", guns, 20, 2),
  card(15, "thistledown", "", guns, 20, 2),
  { ...card(16, "lentThistle", "25 s", another, 15, 2), ...lent("thistle") },
  { ...card(17, "lentAnvil", "25 s", another, 15, 2), ...lent("anvil") },

  infinityCard(101, "hotBarrels", "+15%", guns, 30, 3),
  infinityCard(102, "quickLoader", "+10%", guns, 25, 3),
  infinityCard(103, "sureAim", "+10%", guns, 25, 2),
  infinityCard(104, "bossHunter", "+25%", another, 20, 2),
  infinityCard(111, "hardenedHull", "−12%", hull, 30, 2, 2),
  repairs(infinityCard(112, "repair", "+25%", hull, 30, 2, 9)),
  infinityCard(113, "keelSweep", "+6%", hull, 20, 1),
  once(infinityCard(114, "thornCoat", "", another, 15, 1)),
  once(infinityCard(121, "sparkRain", "", another, 30, 3)),
  once(infinityCard(122, "secondSelf", "40 s", another, 25, 2)),
  infinityCard(123, "glassLantern", "", another, 20, 2, 1),
  infinityCard(124, "thistledown", "", another, 20, 2, 1),
];
