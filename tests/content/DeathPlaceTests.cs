/*
 * Checks where bodies come to rest when characters are shot next to obstacles on the Street level.
 * Beside walks the pathfinding grid for free cells with a blocked neighbour, and the test puts a
 * character on a sample of them and shoots each one. Once the bodies have had time to settle, the
 * hips of each are compared with the spot where that character stood.
 */
using System.Globalization;
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterComponent;
using static Zelk.WeaponProto;

namespace Zelk.Content.Tests;

public sealed class DeathPlaceTests : WholeGame
{
    const int Pace = 2;

    [Fact]
    public void Whoever_dies_beside_a_wall_a_car_or_sandbags_lies_there_and_not_on_a_roof()
    {
        Go("Street");
        var places = Beside().Where((_, i) => i % 3 == 0).Take(40).ToArray();
        // Invariant culture keeps a dot in the coordinates, since a decimal comma would break up a
        // number in the JSON.
        World.LoadItems("", $"[{string.Join(",", places.Select((x, i) => string.Create(CultureInfo.InvariantCulture,
            $$"""{"name":"Fallen{{i}}","class":"Character","proto":"Stray","character":"Stray","fraction":"nobody","transform":{"pos":[{{x.X}},{{x.Y}},{{x.Z}}],"rot":[0,{{i * 70}},0]} }""")))}]");
        app.RunFrames(5);
        var dead = places.Select((_, i) => Person("Fallen" + i)).ToArray();
        for (var i = 0; i < dead.Length; i++)
        {
            // Whoever was put too close to somebody has made room.
            places[i] = dead[i].SceneObject.Position;
            dead[i].Character.HP = 1;
            var from = places[i] + (Vector3.Transform(Vector3.UnitX, Rotations.Yaw(i * 50)) * 6);
            dead[i].Damage(20, from, Player, Aim.Torso, false, false, 0, false, 0, DamageTypeParam.Normal, false, 0, 0, 0);
        }
        app.RunFrames(60 * 8);
        // Way leads from the standing place to the hips; more than 1.5 up or 2 * 1.4 = 2.8
        // sideways is astray.
        var astray = dead.Select((x, i) => (Way: x.Skeleton!.HipsLink!.Position - places[i], At: places[i]))
            .Where(x => x.Way.Y > 1.5f || new Vector2(x.Way.X, x.Way.Z).Length() > Pace * 1.4f).ToArray();
        Assert.True(astray.Length == 0, string.Join("\n", astray));
    }

    /// <summary>Free cells with something solid next to them.</summary>
    static IEnumerable<Vector3> Beside()
    {
        var grid = Pathfinder.Instance!;
        for (var x = 1; x < grid.Width - 1; x++)
            for (var y = 1; y < grid.Height - 1; y++)
                if (IsFree(x, y) && (!IsFree(x + 1, y) || !IsFree(x - 1, y) || !IsFree(x, y + 1) || !IsFree(x, y - 1)))
                    yield return grid.FindNodeByCell(x, y)!.GetPosition();

        // A cell without a node counts as blocked, just like one that is not walkable.
        bool IsFree(int x, int y) => grid.FindNodeByCell(x, y) is { walkable: true };
    }
}
