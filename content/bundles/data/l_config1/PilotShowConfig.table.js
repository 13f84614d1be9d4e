// A row of the table "PilotShowConfig".
