using Xunit.Sdk;
using Xunit.v3;

// There is one running game a process, so its tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
