// A row of the table "PilotStarConfig".
