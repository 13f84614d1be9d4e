// The seasons of the season pass. Only their number counts: each lasts two weeks, and then the next begins.

export default medalSeasons.map((_, i) => ({ id: i + 1, pid: i + 1 }));
