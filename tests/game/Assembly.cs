// The running application is one per process, as in the game itself.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]

static class TestStart
{
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void KnowTheGamesTypes() => Zelk.Engine.DataTypes.Add(typeof(Zelk.Localization).Assembly);
}
