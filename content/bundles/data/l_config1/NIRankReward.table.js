// The reward for an infinity level that the leaderboard reports.
