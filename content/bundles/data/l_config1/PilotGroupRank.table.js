// A row of the table "PilotGroupRank".
