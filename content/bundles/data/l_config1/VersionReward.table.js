// A row of the table "VersionReward".
