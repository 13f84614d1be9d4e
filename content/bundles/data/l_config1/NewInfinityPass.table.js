// A step of the infinity ladder's pass.
