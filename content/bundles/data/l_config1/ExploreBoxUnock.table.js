// The military rank that opens each place for salvage crates.

export const names = { MilitaryRank: "military" };
export const demands = { id: must.count };

export default [1, 6, 11, 16, 21, 26].map((MilitaryRank, i) => ({ id: i + 1, MilitaryRank }));
