// The running application is one per process, as in the game itself.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
