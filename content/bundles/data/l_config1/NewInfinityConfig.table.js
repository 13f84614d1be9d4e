// A level of the infinity ladder; they begin with 1.
