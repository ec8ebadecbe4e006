// Much of the game's state is static, so the tests of one process run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
