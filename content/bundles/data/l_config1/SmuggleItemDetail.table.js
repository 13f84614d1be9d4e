// Goods that can be smuggled between cities: a steady one, a lively one and a wild one.

export const names = { id: "STRItem" };

const goods = [["glass", 20, 40, 15], ["fog", 10, 110, 40], ["thunder", 6, 120, 60]];

export default goods.map(([name, countLimit, standardPrice, drift]) => ({ id: item[name], countLimit, standardPrice, priceLowerLimit: drift, priceUpperLimit: drift }));
