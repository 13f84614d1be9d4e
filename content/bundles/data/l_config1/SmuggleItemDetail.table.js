// Goods that smugglers trade for renown: a steady one, a lively one and a wild one. The market has room for three.

export const names = { id: "STRItem" };
export const demands = { id: (_, i) => i > 2 && "should be one of three", countLimit: must.given, standardPrice: must.given, priceLowerLimit: must.within(1, 99), priceUpperLimit: must.given };

export default [["fog", 10, 40, 30, 40], ["thunder", 6, 60, 55, 80], ["glass", 20, 15, 20, 25]].map(([name, countLimit, standardPrice, priceLowerLimit, priceUpperLimit]) => ({
  id: item[name], countLimit, standardPrice, priceLowerLimit, priceUpperLimit,
}));
