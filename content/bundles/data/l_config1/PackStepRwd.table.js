// A row of the table "PackStepRwd".
