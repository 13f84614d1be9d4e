// Activities that call a new ship.

export const names = { ShipId: "ShipShowData", sprite: "sprite", title: "picture", DrawType: "UniversalDrawConfig", RewardReview: countsOf("STRItem") };
export const demands = { DrawType: must.oneOf(...Object.values(UniversalDrawType)), RewardReview: must.numbers(8) };
