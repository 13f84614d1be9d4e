// A row of the table "GuideConfig".
