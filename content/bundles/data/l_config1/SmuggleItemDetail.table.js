// Goods that can be smuggled between cities: a steady one, a lively one and a wild one.

export const names = { id: "STRItem" };

// How many a player can hold, their usual price, and by how many percent it rises and falls. A player who buys cheaply and sells dearly earns about 300 a day.
const goods = [["glass", 50, 30, 15], ["fog", 20, 60, 30], ["thunder", 10, 110, 45]];

export default goods.map(([name, countLimit, standardPrice, drift]) => ({ id: item[name], countLimit, standardPrice, priceLowerLimit: drift, priceUpperLimit: drift }));
