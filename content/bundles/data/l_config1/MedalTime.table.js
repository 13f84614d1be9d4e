// The seasons of the season pass. Each lasts two weeks, and then the next begins, so the rows have no dates.

export default medalSeasons.map((_, i) => ({ id: i + 1, pid: i + 1 }));
