using System.Globalization;
using System.Numerics;

namespace Zelk.Gallery;

/// <summary>Any place at any hour, such as Way_Den@23@29,31: the level, the hour, and where the player stands.</summary>
public sealed class LevelView(string name, string level, int hour, Vector3 place) : VisitScene(hour, place, level: level)
{
    public override string Name => name;

    public static LevelView? Parse(string name)
    {
        if (name.Split('@') is not [var level, var hour, var place] || place.Split(',') is not [var x, var z])
            return null;
        return new(name, level, int.Parse(hour, CultureInfo.InvariantCulture), new(float.Parse(x, CultureInfo.InvariantCulture), 0, float.Parse(z, CultureInfo.InvariantCulture)));
    }
}
