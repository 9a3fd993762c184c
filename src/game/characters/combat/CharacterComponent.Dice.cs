using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>A throw that luck makes higher, or lower.</summary>
    public int DiceLuck(int min, int max, int luckMul, bool plus) => GetDice(min, max) + ((plus ? luckMul : -luckMul) * Character.Stats.Luck);

    /// <summary>How bad a critical hit is, from 0 to 5.</summary>
    public static int GetCriticalEffect(int roll) => roll switch
    {
        < 21 => 0,
        < 46 => 1,
        < 71 => 2,
        < 91 => 3,
        < 100 => 4,
        _ => 5,
    };

    public static int GetIntDir(int v) => Math.Sign(v);

    /// <summary>In degrees, positive to the right.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b) => Maths.SignedAngle(a, b, Vector3.UnitY);
}
