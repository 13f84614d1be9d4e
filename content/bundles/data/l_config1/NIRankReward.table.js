// Rewards for infinity levels that the leaderboard reports.
