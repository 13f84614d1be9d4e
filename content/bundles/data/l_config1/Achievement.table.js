// Achievements and their rewards.

export const names = { name: "text A_*", icon: "sprite", reward: countsOf("STRItem") };
export const demands = {
  id: (id, i, _, rows) => id !== rows[i].MainID * 1000 + rows[i].level && "should be MainID times 1000, plus level",
  MainID: (line, i, lines) => line !== lines[i - 1] && lines.indexOf(line) < i && "should stand with the other rows of its line",
  level: (level, i, levels, rows) => level !== (rows[i].MainID === rows[i - 1]?.MainID ? levels[i - 1] + 1 : 1) && "should count from 1 on in each line",
  nextLvId: must.chain(row => row.MainID),
  reward: must.pairs,
};
