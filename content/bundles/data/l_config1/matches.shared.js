// Matches: where they are flown, and what a win brings.

// Both players of a match meet the same waves, at most twenty. The waves are drawn at random, and each mode has its own rows for this in InfinityWave ("group").
const matches = [{ stage: 301, group: 100, name: "Mission_match", mission: 1007 }, { stage: 302, group: 101, name: "Mission_survival", mission: 2008 }];
const matchWaves = range(0, 19);
const matchSeconds = 150;

// Each of the first wins of a day brings a box with gold, an item for the next battle, and either notes or, in every third box, a piece of a wingman.
const helpPool = 61;
const findPool = 62;
const lightHelpPool = 63;
const helps = [item.primedGuns, item.repairFoam, item.spareCharge];
const lightHelps = [item.trickTin, item.corkFenders, item.spareShield];
const findsOfPieces = wingmen.map(who => item[`${who}Pieces`]);
const notesOfFind = 2;
const winBoxes = [500, 1000, 2000].map((gold, i) => ({ name: `winBox${i + 1}`, id: item[`winBox${i + 1}`], gold }));

// The box for a won survival match has an item for the next survival match in place of that for other battles.
const lightGold = 1000;

// Two ranks share a box.
const ranks = [0, 1000, 1200, 1400, 1700, 2000].map((score, i, scores) => ({
  id: i + 1, Name: `Rank_${i + 1}`, icon: `MatchRank${i + 1}`, ScoreSection: [score, scores[i + 1] ?? 1000000], box: winBoxes[Math.floor(i / 2)],
}));
