// A row of the table "PilotCollectReward".
