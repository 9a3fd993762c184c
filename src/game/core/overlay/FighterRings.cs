/*
 * Draws a flat mark under each living, visible fighter after every step of a battle that has a
 * player character. OnAfterStep picks colour, spikes and arrow, and ShapeOf builds the mesh for
 * that combination once and keeps it until OnDestroy. Place, facing and brightness are applied at
 * drawing, so they need no new mesh.
 */
using System.Numerics;

namespace Zelk;

/// <summary>
/// Marks whoever takes part in a fight: green for the party, red for its enemies, amber for whose turn it is. Enemies
/// also have spikes and the one whose turn it is an arrow, for those who don't see the colours apart.
/// </summary>
public sealed class FighterRings : Component
{
    const int Sides = 40;
    const float Lift = 0.06f;

    static readonly Color Mine = Color.Hex("#7fe05a");
    static readonly Color Hostile = Color.Hex("#e8432f");
    static readonly Color Acting = Color.Hex("#ffae2e");
    static readonly Color Bystander = Color.Hex("#d8d2bc");

    [NonSerialized]
    readonly Dictionary<(Color Color, bool Spikes, bool Arrow), Mesh> shapes = [];

    [NonSerialized]
    Material? material;

    protected override void OnAfterStep()
    {
        var (battle, player) = (Game.World.battle, Game.World.PlayerCharacter);
        if (!battle.InBattle || player == null)
            return;
        if (material == null)
            material = new Material("Mark");
        // Bright enough to be seen at noon, and no lamp at night.
        var day = 0.35f + (0.65f * Maths.Clamp01(Surroundings.Current.SkyLight.G + (Surroundings.Current.SunColor.G * 0.5f)));
        // day goes from 0.35 in full darkness to 1: a sky green of 0.3 and a sun green of 0.6 give
        // 0.35 + 0.65 * 0.6 = 0.74.
        material.Color = new Color(day, day, day).ToScreen();
        for (var i = 0; i < battle.Fighters.Count; i++)
        {
            var fighter = battle.Fighters[i];
            if (fighter == null || fighter.IsDead || !IsSeen(fighter))
                continue;
            // Hostility is kept apart from the colour, so an enemy whose turn it is turns amber
            // but keeps its spikes.
            var (hostile, acts) = (!fighter.IsPlayerOrTeammate && fighter.IsEnemy(player), battle.IsOwnTurn(fighter));
            var color = acts ? Acting : fighter.IsPlayerOrTeammate ? Mine : hostile ? Hostile : Bystander;
            // Rotation comes before translation, so that the mark turns about its own centre and
            // the arrow, built along +Z, follows the fighter's facing.
            var place = Matrix4x4.CreateFromQuaternion(fighter.SceneObject.Rotation) * Matrix4x4.CreateTranslation(fighter.Position + new Vector3(0, Lift, 0));
            Graphics.Draw(ShapeOf(color, hostile, acts), place, material);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var shape in shapes.Values)
            shape.Destroy();
    }

    /// <summary>
    /// Goes by the first renderer found among the children; a fighter without one gets no mark.
    /// </summary>
    static bool IsSeen(CharacterComponent fighter) =>
        fighter.SceneObject.GetInChildren<Renderer>().Exists(out var body) && body.Enabled;

    Mesh ShapeOf(Color color, bool spikes, bool arrow)
    {
        if (shapes.TryGetValue((color, spikes, arrow), out var known))
            return known;
        var (places, colors, triangles) = (new List<Vector3>(), new List<Color>(), new List<int>());
        (float Radius, float Strength)[] rings = [(0, 0), (0.62f, 0.04f), (0.86f, 0.95f), (0.97f, 0.95f), (1.02f, 0)];
        // Strength is the alpha, blended from ring to ring: faint up to 0.62, strong from 0.86 to
        // 0.97, and faded out at 1.02.
        foreach (var (radius, strength) in rings)
            for (var side = 0; side < Sides; side++)
            {
                var i = places.Count;
                Add(side * MathF.Tau / Sides, radius, strength);
                // The first ring has none before it to join. For i = 40 the triangles are 0, 40,
                // 41 and 41, 1, 0.
                if (radius > 0)
                    triangles.AddRange([i - Sides, i, Next(i), Next(i), Next(i - Sides), i - Sides]);
            }
        // Four spikes point at the hostile one, between the cell's sides.
        for (var i = 0; spikes && i < 4; i++)
            Point((i + 0.5f) * MathF.PI / 2, 1.32f, 0.55f, 0.13f);
        if (arrow)
            Point(MathF.PI / 2, 1.02f, 1.55f, 0.34f);
        return shapes[(color, spikes, arrow)] = new Mesh { Positions = [.. places], Colors = [.. colors], Triangles = [.. triangles] };

        // The last point of a ring leads back to its first: 79 gives 40. This holds only while
        // rings are added before spikes and arrow, so that each starts at a multiple of Sides.
        int Next(int i) => i % Sides == Sides - 1 ? i - Sides + 1 : i + 1;

        void Add(float angle, float radius, float strength)
        {
            places.Add(new Vector3(MathF.Cos(angle) * radius, 0, MathF.Sin(angle) * radius));
            colors.Add(color.WithAlpha(strength));
        }

        // A tip nearer than the foot points inwards, as the spikes do, and one farther out points
        // outwards, as the arrow does. Dividing width by foot turns a length into an angle.
        void Point(float angle, float foot, float tip, float width)
        {
            // The indexes must be taken before the three Adds, which raise places.Count.
            triangles.AddRange([places.Count, places.Count + 1, places.Count + 2]);
            Add(angle - (width / foot), foot, 0.95f);
            Add(angle + (width / foot), foot, 0.95f);
            Add(angle, tip, 0.95f);
        }
    }
}
