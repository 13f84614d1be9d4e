// Rewards for buying on several days.
