// The bands of the survival score.
