// How many places the player gains on the leaderboard of bots with a win, and loses overnight. The rows are sorted from the last places to the first.

export default [[5001, 300, 500, 60, 120], [1001, 80, 160, 30, 60], [201, 20, 40, 10, 20], [51, 5, 10, 3, 6], [1, 1, 2, 1, 2]]
  .map(([RankMax, UpMin, UpMax, DownMin, DownMax], i) => ({ id: i + 1, RankMax, UpMin, UpMax, DownMin, DownMax }));
