// What the honour shop sells for renown: four goods for each of its six places.

export const names = { sTRItemID: "STRItem", purchaseType: "STRItem" };

const places = [
  [["kestrelPlans", 1, 300]],
  [["bobbinPieces", 1, 250]],
  [["wickBadges", 1, 250]],
  [["primedGuns", 3, 100]],
  [["masterKey", 1, 150]],
  [["smallCrate", 1, 200]],
];

export default places.flatMap((goods, place) => goods.map(([name, goodsNum, goodsPrice], i) => ({
  id: 100 * (place + 1) + i + 1, sTRItemID: item[name], goodsNum, goodsWeight: 10, goodsPrice, goodsType: place + 1, purchaseType: item.renown,
})));
