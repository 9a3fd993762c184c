namespace Zelk.Engine.Tests;

static class Garbage
{
    /// <summary>
    /// The bytes that an action allocates once it is warm. A busy machine compiles well only after a while, and until
    /// then the same code takes memory.
    /// </summary>
    public static long Of(Action action)
    {
        const int Tries = 40;
        var least = long.MaxValue;
        for (var i = 0; i < Tries && least > 0; i++)
        {
            if (i > 0)
                Thread.Sleep(25);
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
