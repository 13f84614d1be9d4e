// What a box shows about its chances.

export const names = { TitleKey: "text", BoxImg: "sprite", BoxDrawing: "atlas Textures/Drawings/*", NormalReward: "STRItem", RareReward: "STRItem", UltraReward: "STRItem" };

/**
 * Accepts "5-1-3;7-2" but not "5", which has no count. A missing column counts as empty text and
 * passes, because the pattern may match zero entries, so boxes can leave out a kind of reward.
 */
const rewards = (text = "") => !/^(\d+(-\d+){1,2}(;|$))*$/.test(text) && "should be 'item-least-most' or 'item-count', joined by ';'";
export const demands = { NormalReward: rewards, RareReward: rewards, UltraReward: rewards };

/**
 * Writes all three numbers even when the count is fixed: [5, 1, 3] and [7, 2, 2] become
 * "5-1-3;7-2-2".
 */
const possible = (...entries) => entries.map(([id, least, most]) => `${id}-${least}-${most}`).join(";");
const icon = sprite => ({ BoxImg: sprite, ImgScale: { x: 2.4, y: 2.4 } });
/**
 * These counts repeat those of pools 31 and 32 in DropPool.table.js by hand, so a change there
 * must also be made here.
 */
const countOf = who => who === "anvil" || who === "oldBell" ? 1 : 2;
const grown = possible(
  ...["kestrel", "lamplighter", "thistle", "anvil"].map(who => [item[`${who}Plans`], countOf(who), countOf(who)]),
  ...wingmen.map(who => [item[`${who}Pieces`], countOf(who), countOf(who)]),
);
const badges = possible(...pilots.map(who => [item[`${who}Badges`], 1, 1]));
const each = (names, count) => possible(...names.map(name => [item[name], count, count]));
const plans = ["kestrel", "lamplighter", "thistle", "anvil"].map(who => `${who}Plans`);
const pieces = wingmen.map(who => `${who}Pieces`);
const called = crew => possible(...crew.map(who => [item[`${who}Badges`], badgesOfCall, badgesOfCall]));

// The window shows the pieces of one suit as an example of their rarity.
const suitOf = (...rarities) => possible(...rarities.flatMap(rare => equipmentSuits.find(suit => suit.rare === rare).pieces.map(piece => [piece.item, 1, 1])));
/**
 * Weights count in thousandths, so 25 becomes "2.5%". The result is the real chance only while the
 * weights of a stage add up to 1000.
 */
const percent = weight => `${weight / 10}%`;
const equipmentLooks = {
  [SupplyType.EquipmentBoxSmall]: { TitleKey: "EquipmentBoxTitleSmallEnable", BoxDrawing: "Boxes/ToolCase" },
  [SupplyType.EquipmentBoxMiddle]: { TitleKey: "EquipmentBoxTitleMiddleEnable", BoxDrawing: "Boxes/TreasureCase" },
};
/**
 * Only rarity 1 may be missing from the finds: the filter then drops its suit, and its weight
 * counts as 0. Without a weight for rarity 2, 3 or 6 the window would show "NaN%".
 */
const ofEquipment = ({ id, box, finds }) => ({
  id, ...equipmentLooks[box],
  NormalReward: suitOf(...[1, 2].filter(rare => finds[rare])), NRPer: percent((finds[1] ?? 0) + finds[2]),
  RareReward: suitOf(3), RRPer: percent(finds[3]), UltraReward: suitOf(6), URPer: percent(finds[6]),
});

/**
 * The chances in these rows are plain text and don't follow the weights in DropPool.table.js. For
 * example, the 90% of plainBox matches 40 + 30 + 10 + 10 of 100 in pool 41, the 60%, 30% and 10%
 * of rareBox match pool 42, and the 1/3 for pieces matches 100 of 300 in findPool. Whoever changes
 * such a weight must change the text too.
 */
export default [
  // Supply boxes; every tenth large one has ten of a kind
  { id: 1, TitleKey: "Supply_battle", BoxDrawing: "Boxes/SmallParcel", NormalReward: each(["primedGuns", "repairFoam"], 1), NRPer: "90%", RareReward: each(["spareCharge"], 1), RRPer: "10%" },
  { id: 2, TitleKey: "Supply_wingmen", BoxDrawing: "Boxes/Parcel", NormalReward: each(pieces, 1), NRPer: "×4", UltraReward: each(pieces, 10), URPer: "1/10" },
  { id: 3, TitleKey: "Supply_ships", BoxDrawing: "Boxes/LargeParcel", NormalReward: each(plans, 1), NRPer: "×4", UltraReward: each(plans, 10), URPer: "1/10" },
  ...equipmentStages.map(ofEquipment),
  { id: item.plainBox, TitleKey: "Item_plainBox", ...icon("item_plainBox"), NormalReward: possible([item.gold, 1500, 1500], [item.notes, 3, 3], [item.alloy, 2, 2], [item.parts, 2, 2]), NRPer: "90%", RareReward: grown, RRPer: "10%" },
  { id: item.rareBox, TitleKey: "Item_rareBox", ...icon("item_rareBox"), NormalReward: grown, NRPer: "60%", RareReward: badges, RRPer: "30%", UltraReward: possible([item.diamond, 15, 15]), URPer: "10%" },
  { id: item.ultraBox, TitleKey: "Item_ultraBox", ...icon("item_ultraBox"), NormalReward: grown, NRPer: "65%", RareReward: badges, RRPer: "35%" },
  ...[...winBoxes.map(box => ({ ...box, helps })), { id: item.lightBox, name: "lightBox", gold: lightGold, helps: lightHelps }].map(({ id, name, gold, helps }) => ({
    id, TitleKey: `Item_${name}`, ...icon(`item_${name}`), NormalReward: possible([item.gold, gold, gold], ...helps.map(help => [help, 0, 1]), [item.notes, 0, notesOfFind]), RareReward: possible(...findsOfPieces.map(piece => [piece, 1, 1])), RRPer: "1/3",
  })),
  {
    id: item.letter, TitleKey: "Item_letter", ...icon("item_letter"),
    NormalReward: called(pilots.filter(who => !rarePilots.includes(who))), NRPer: "80%", RareReward: called(rarePilots), RRPer: "20%",
    UltraReward: possible(...rarePilots.map(who => [item[who], 1, 1])), URPer: "1/60",
  },
];
