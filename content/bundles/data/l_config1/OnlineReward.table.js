// A row of the table "OnlineReward".
