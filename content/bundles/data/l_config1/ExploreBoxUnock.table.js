// The military ranks that open more places for treasure boxes.

export const names = { MilitaryRank: "military" };

export default [1, 6, 11, 16, 21, 26].map((MilitaryRank, i) => ({ id: i + 1, MilitaryRank }));
