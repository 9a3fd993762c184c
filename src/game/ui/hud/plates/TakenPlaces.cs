namespace Zelk;

/// <summary>Rectangles that hold something to read, so that nothing else is put over them.</summary>
sealed class TakenPlaces
{
    readonly List<(float Left, float Bottom, float Right, float Top)> taken = [];

    public void Clear() => taken.Clear();

    /// <summary>Takes the first free place from the wanted one upwards, and says how far up that is.</summary>
    public float Take((float Left, float Bottom, float Right, float Top) wanted)
    {
        var rise = 0f;
        // Above one it may meet another, but each is passed only once.
        for (var passed = 0; passed < taken.Count; passed++)
        {
            var before = rise;
            foreach (var other in taken)
                if (other.Left < wanted.Right && wanted.Left < other.Right && other.Bottom < wanted.Top + rise && wanted.Bottom + rise < other.Top)
                    rise = other.Top - wanted.Bottom;
            if (rise == before)
                break;
        }
        taken.Add(wanted with { Bottom = wanted.Bottom + rise, Top = wanted.Top + rise });
        return rise;
    }
}
