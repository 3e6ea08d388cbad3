using Xunit.Sdk;
using Xunit.v3;

// The game keeps state of its own, one per process.
[assembly: Parallelization(Mode = ParallelMode.None)]
