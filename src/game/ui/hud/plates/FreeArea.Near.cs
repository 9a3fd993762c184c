using System.Numerics;

namespace Zelk;

/// <summary>Finds room for what belongs to somebody in the world: a plate, or words.</summary>
sealed partial class FreeArea
{
    /// <summary>It is best right above them: a pixel aside, or down over their heads, counts as so many.</summary>
    const float AsideWeight = 2;
    const float DownWeight = 4;

    /// <summary>What lies just beside another one may overlap it by the last digits.</summary>
    const float Rounding = 0.01f;

    /// <summary>How high a person and an animal are, and how wide half of either is, in units.</summary>
    const float Person = 4;
    const float Animal = 2;
    const float HalfWidth = 0.9f;

    /// <summary>Begins anew with all that nothing may lie over: instruments, messages, and whose turn it is.</summary>
    public void Begin(Camera camera)
    {
        Clear();
        var hud = Game.World.HUD;
        TakeInstruments(hud.Instruments);
        TakeInstruments(hud.Asking);
        if (hud.Log.Seen.Exists(out var messages) && messages.SceneObject.ActiveInHierarchy)
            Take(messages);
        if (Game.World.battle.GetCurrentCharacter.Exists(out var acting))
        {
            var (middle, half) = BodyOf(acting, camera);
            Take(middle, half);
        }
    }

    /// <summary>The part of the picture that somebody fills; far outside when they are behind the camera.</summary>
    public static (Vector2 Middle, Vector2 Half) BodyOf(CharacterComponent who, Camera camera)
    {
        var feet = camera.WorldToScreen(who.Position);
        if (feet.Z <= camera.Near)
            return (-Screen.Size, Vector2.Zero);
        var head = camera.WorldToScreen(who.Position + new Vector3(0, who.IsSmallCreature ? Animal : Person, 0));
        var width = HalfWidth * Screen.Height / camera.HeightAt(feet.Z);
        return (new Vector2(feet.X + head.X, feet.Y + head.Y) / 2, new Vector2(width, (MathF.Abs(head.Y - feet.Y) + width) / 2));
    }

    /// <summary>The nearest free place, always within the picture. Where there is none, it covers only what floats.</summary>
    /// <param name="wanted">The middle.</param>
    /// <param name="half">Half of the size.</param>
    /// <param name="lowest">Further down it would seem to be somebody else's, so it goes there only if it would be hidden otherwise.</param>
    /// <param name="furthest">How far it goes before it covers what floats, as a share of the picture's height.</param>
    public Vector2 Near(Vector2 wanted, Vector2 half, float lowest, float furthest = 0.5f)
    {
        var room = half + new Vector2(Gap);
        var kept = Vector2.Max(Vector2.Min(wanted, Screen.Size - room), room);
        lowest = MathF.Min(lowest, kept.Y - half.Y);
        return Find(kept, half, lowest, furthest * Screen.Height, coversFloating: false)
            ?? Find(kept, half, lowest, float.MaxValue, coversFloating: true)
            ?? Find(kept, half, 0, float.MaxValue, coversFloating: true)
            ?? kept;
    }

    Vector2? Find(Vector2 wanted, Vector2 half, float lowest, float furthest, bool coversFloating)
    {
        var (found, cost) = (default(Vector2?), furthest);
        Try(wanted.X);
        foreach (var other in taken)
        {
            Try(other.Min.X - Gap - half.X);
            Try(other.Max.X + Gap + half.X);
        }
        return found;

        void Try(float x)
        {
            var aside = MathF.Abs(x - wanted.X) * AsideWeight;
            if (aside >= cost || x - half.X < Gap - Rounding || x + half.X > Screen.Width - Gap + Rounding)
                return;
            var up = Pass(new Vector2(x, wanted.Y), half, 1, coversFloating);
            if (up + half.Y <= Screen.Height - Gap + Rounding)
                Note(up, aside + up - wanted.Y);
            var down = Pass(new Vector2(x, wanted.Y), half, -1, coversFloating);
            if (down - half.Y >= MathF.Max(lowest, Gap) - Rounding)
                Note(down, aside + ((wanted.Y - down) * DownWeight));

            void Note(float y, float price)
            {
                if (price < cost)
                    (found, cost) = (new Vector2(x, y), price);
            }
        }
    }

    /// <summary>The first free height, going up or down past everything that is in the way.</summary>
    float Pass(Vector2 at, Vector2 half, int way, bool coversFloating)
    {
        for (var passed = 0; passed <= taken.Count; passed++)
        {
            var before = at.Y;
            foreach (var (min, max, floats) in taken)
            {
                if (floats && coversFloating)
                    continue;
                var reach = half + new Vector2(Gap - Rounding);
                if (min.X < at.X + reach.X && at.X - reach.X < max.X && min.Y < at.Y + reach.Y && at.Y - reach.Y < max.Y)
                    at.Y = way > 0 ? max.Y + half.Y + Gap : min.Y - half.Y - Gap;
            }
            if (at.Y == before)
                break;
        }
        return at.Y;
    }
}
