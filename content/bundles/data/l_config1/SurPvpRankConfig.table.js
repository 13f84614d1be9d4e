// A band of the survival score.
