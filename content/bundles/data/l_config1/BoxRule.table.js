// What a box shows about its chances.

export const names = { TitleKey: "picture", BoxImg: "sprite", NormalReward: "STRItem", RareReward: "STRItem", UltraReward: "STRItem" };

const rewards = (text = "") => !/^(\d+(-\d+){1,2}(;|$))*$/.test(text) && "should be 'item-least-most' or 'item-count', joined by ';'";
export const demands = { NormalReward: rewards, RareReward: rewards, UltraReward: rewards };
