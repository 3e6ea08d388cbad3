// The game keeps state of its own, one per process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
