// A row of the table "PilotLevelConfig".
