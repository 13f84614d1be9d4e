// A row of the table "LTRewardDetail".
