// A row of the table "PilotHandBookConfig".
