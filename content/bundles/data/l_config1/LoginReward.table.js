// A row of the table "LoginReward".
