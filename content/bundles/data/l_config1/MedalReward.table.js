// A row of the table "MedalReward".
