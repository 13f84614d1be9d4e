// Matches: where they are flown, and what a win brings.

// Both players meet the same waves, twenty at most, which each mode draws by rows of its own.
const matches = [{ stage: 301, group: 100, name: "Mission_match", mission: 1007 }, { stage: 302, group: 101, name: "Mission_survival", mission: 2008 }];
const matchWaves = range(0, 19);
const matchSeconds = 150;

// The first wins of a day bring a box each: gold, something for the next battle, and a find, which is a wingman's piece in every third.
const helpPool = 61;
const findPool = 62;
const lightHelpPool = 63;
const helps = [item.primedGuns, item.repairFoam, item.spareCharge];
const lightHelps = [item.trickTin, item.corkFenders, item.spareShield];
const findsOfPieces = wingmen.map(who => item[`${who}Pieces`]);
const notesOfFind = 2;
const winBoxes = [500, 1000, 2000].map((gold, i) => ({ name: `winBox${i + 1}`, id: item[`winBox${i + 1}`], gold }));

// Survival has a box of its own, with help for survival.
const lightGold = 1000;

// Two ranks share a box.
const ranks = [0, 1000, 1200, 1400, 1700, 2000].map((score, i, scores) => ({
  id: i + 1, Name: `Rank_${i + 1}`, icon: `MatchRank${i + 1}`, ScoreSection: [score, scores[i + 1] ?? 1000000], box: winBoxes[Math.floor(i / 2)],
}));
