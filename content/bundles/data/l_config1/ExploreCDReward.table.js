// A row of the table "ExploreCDReward".
