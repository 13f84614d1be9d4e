// Rules that tables can set for their columns ("demands"). Each rule is a function that gets a value, its index, all values of the column and all rows, and returns what is wrong with the value.

const must = (() => {
  const demand = (holds, text) => (...asked) => holds(...asked) ? "" : text;
  const groups = size => demand((list = []) => list.length % size === 0, `should have a multiple of ${size} numbers`);

  // "trackOf" returns the track to which a row belongs. Without it, all rows belong to the same track.
  const oneTrack = () => 0;

  // The seconds that a frame takes on a slow computer
  const slowFrame = 1 / 30;

  return {
    both: (...demands) => (...asked) => demands.map(one => one(...asked)).find(Boolean),
    // For tables in which a row's id is also its position
    count: demand((id, i) => id === i + 1, "should be 1 in the first row, 2 in the second, and so on"),
    // For columns that must name a row: "names" alone lets 0 pass, as "none".
    given: demand((value = 0) => value > 0, "should be above 0"),
    groups,
    pairs: groups(2),
    // For pairs of numbers of which the game uses the last one whose first number is not too high
    risingPairs: demand(
      (list = []) => list.length % 2 === 0 && list.every((value, i) => i < 2 || i % 2 === 1 || list[i - 2] < value),
      "should be pairs of numbers, sorted by the first number of each pair"),
    numbers: count => demand((list = []) => list.length === count, `should be ${count} numbers`),
    oneOf: (...known) => demand((value = 0) => known.includes(value), `should be one of ${known.join(", ")}`),
    within: (least, most) => demand((value = 0) => least <= value && value <= most, `should be from ${least} to ${most}`),
    rise: (trackOf = oneTrack) => demand((value = 0, i, values, rows) => {
      const last = rows.slice(0, i).findLastIndex(row => trackOf(row) === trackOf(rows[i]));
      return last < 0 || (values[last] ?? 0) < value;
    }, "should be more than in the row before"),
    // For columns with the number of a row's group. The rows of a group stand together, and the numbers of the groups have no gaps.
    stepFrom: first => demand(
      (value = 0, i, values) => i > 0 && value === (values[i - 1] ?? 0) || value === (i > 0 ? (values[i - 1] ?? 0) + 1 : first),
      `should be ${first} in the first row, and then the same as in the row before or one more`),
    // For durations of effects that act again and again, just after each interval. If such an effect ended when an interval does, the frame rate would
    // decide whether it acts a last time. "intervalOf" returns the seconds between two acts, or 0 if the row's effect doesn't repeat.
    endBetweenActs: intervalOf => demand((seconds = 0, i, _, rows) => {
      const interval = intervalOf(rows[i]);
      const nearestAct = Math.round(seconds / interval) * interval;
      return !(nearestAct > 0 && Math.abs(seconds - nearestAct) < slowFrame);
    }, "should be a little more than a multiple of the seconds between two acts"),
    // Each row names the next, and the last has -1.
    chain: (trackOf = oneTrack) => demand((next = 0, i, _, rows) => {
      const after = rows.slice(i + 1).find(row => trackOf(row) === trackOf(rows[i]));
      return next === (after ? after.id : -1);
    }, "should be the id of the next row, or -1 in the last"),
  };
})();
