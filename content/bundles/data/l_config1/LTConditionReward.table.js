// A row of the table "LTConditionReward".
