// Rewards for missions, for those who bought the fund.
