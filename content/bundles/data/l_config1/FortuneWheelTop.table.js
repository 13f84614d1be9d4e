// A row of the table "FortuneWheelTop".
