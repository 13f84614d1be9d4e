// The steps of the infinity ladder's pass.
