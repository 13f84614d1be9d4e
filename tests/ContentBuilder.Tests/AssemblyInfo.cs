using Xunit.Sdk;
using Xunit.v3;

// A process can run only one game at a time, so the tests run one after another.
[assembly: Parallelization(Mode = ParallelMode.None)]
