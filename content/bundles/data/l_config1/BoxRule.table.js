// What a box shows about its chances.

export const names = { TitleKey: "picture", BoxImg: "sprite", NormalReward: "STRItem", RareReward: "STRItem", UltraReward: "STRItem" };

const rewards = (text = "") => !/^(\d+(-\d+){1,2}(;|$))*$/.test(text) && "should be 'item-least-most' or 'item-count', joined by ';'";
export const demands = { NormalReward: rewards, RareReward: rewards, UltraReward: rewards };

const possible = (...entries) => entries.map(([id, least, most]) => `${id}-${least}-${most}`).join(";");
const grown = possible(...["kestrel", "lamplighter", "thistle", "anvil"].map(who => [item[`${who}Plans`], 1, 2]), ...wingmen.map(who => [item[`${who}Pieces`], 1, 2]));

export default [
  { id: item.plainBox, BoxImg: "item_crate", NormalReward: possible([item.gold, 1500, 1500], [item.notes, 3, 3]), NRPer: "90%", RareReward: grown, RRPer: "10%" },
  { id: item.rareBox, BoxImg: "item_crate", NormalReward: possible([item.diamond, 15, 15]), NRPer: "10%", RareReward: grown, RRPer: "90%" },
  { id: item.ultraBox, BoxImg: "item_crate", RareReward: grown, RRPer: "100%" },
];
