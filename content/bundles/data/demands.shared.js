// What tables can demand of their columns. A demand is asked about a value, its place, all values of the column and all rows, and says what is wrong.

const must = (() => {
  const demand = (holds, text) => (...asked) => holds(...asked) ? "" : text;
  const groups = size => demand((list = []) => list.length % size === 0, `should be whole groups of ${size} numbers`);

  // "trackOf" says to which of several tracks a row belongs; without it all rows are one.
  const oneTrack = () => 0;

  return {
    both: (...demands) => (...asked) => demands.map(one => one(...asked)).find(Boolean),
    // For ids that are also places
    count: demand((id, i) => id === i + 1, "should count from 1 on, row by row"),
    // Of a column for which "names" would take 0 as none
    given: demand((value = 0) => value > 0, "should be given"),
    groups,
    pairs: groups(2),
    // Pairs that are gone through until the first number is too high
    risingPairs: demand(
      (list = []) => list.length % 2 === 0 && list.every((value, i) => i < 2 || i % 2 === 1 || list[i - 2] < value),
      "should be whole pairs that rise by their first numbers"),
    numbers: count => demand((list = []) => list.length === count, `should be ${count} numbers`),
    oneOf: (...known) => demand((value = 0) => known.includes(value), `should be one of ${known.join(", ")}`),
    within: (least, most) => demand((value = 0) => least <= value && value <= most, `should be from ${least} to ${most}`),
    rise: (trackOf = oneTrack) => demand((value = 0, i, values, rows) => {
      const last = rows.slice(0, i).findLastIndex(row => trackOf(row) === trackOf(rows[i]));
      return last < 0 || (values[last] ?? 0) < value;
    }, "should be more than in the row before"),
    // For groups that follow one another without gaps
    stepFrom: first => demand(
      (value = 0, i, values) => i > 0 && value === (values[i - 1] ?? 0) || value === (i > 0 ? (values[i - 1] ?? 0) + 1 : first),
      `should begin at ${first}, then stay or go up by one`),
    // Each row names the next, and the last has -1.
    chain: (trackOf = oneTrack) => demand((next = 0, i, _, rows) => {
      const after = rows.slice(i + 1).find(row => trackOf(row) === trackOf(rows[i]));
      return next === (after ? after.id : -1);
    }, "should be the id of the next row, or -1 in the last"),
  };
})();
