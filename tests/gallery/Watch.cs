using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Looks at a running scene every now and then, and remembers what is wrong with it.</summary>
abstract class Watch
{
    const int Pause = 10;

    readonly Dictionary<string, int> seen = [];
    int frames;

    protected Watch() => App.Current.Frame.Add(FramePhase.Draw, () =>
    {
        if (++frames % Pause == 0)
            Look();
    });

    /// <summary>What was there more than once. A single time, and a window may only have been on its way.</summary>
    public IEnumerable<string> Found => seen.Where(x => x.Value > 1).Select(x => x.Key);

    protected abstract void Look();

    protected void Count(string what) => seen[what] = seen.GetValueOrDefault(what) + 1;
}
