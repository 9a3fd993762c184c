using System.Numerics;

namespace Zelk;

/// <summary>
/// Puts the names of places where these are. One that is out of view, or behind an instrument, has its name at the edge of
/// what is free, on the line toward it.
/// </summary>
public sealed class PlaceSigns : Component
{
    static readonly Vector2 Reference = new(1280, 720), PhoneReference = new(960, 540);

    /// <summary>Names that look for room leave this to the party, in units.</summary>
    static readonly Vector2 AroundParty = new(30, 50);

    /// <summary>Those that the place itself brings along, besides those of play.</summary>
    SceneObject? _instruments;

    /// <summary>Names only what is in view.</summary>
    bool _nearOnly;

    readonly List<PlaceSign> signs = [];
    readonly List<PlaceSign> shown = [];
    readonly FreeArea free = new();

    protected override void OnStart() => SceneObject.CollectInChildren(signs);

    protected override void OnAfterStep()
    {
        var (camera, control) = (Camera.Main, Game.World.cameraControl);
        if (camera == null || control == null)
            return;
        shown.Clear();
        foreach (var sign in signs)
            if (!control.cinematicMode && (sign.Find(camera, control.Position) || !_nearOnly))
                shown.Add(sign);
            else
                sign.Hide();
        if (shown.Count > 0)
            Spread(camera, Vector3.Distance(control.Position, camera.SceneObject.Position));
    }

    void Spread(Camera camera, float distance)
    {
        free.Clear();
        free.TakeInstruments(Game.World.HUD.Instruments);
        free.TakeInstruments(Game.World.HUD.Log.Switch);
        free.TakeInstruments(Game.World.HUD.Asking);
        free.TakeInstruments(_instruments);
        var reference = DeviceMetrics.IsDevicePhone ? PhoneReference : Reference;
        var pixels = MathF.Min(Screen.Width / reference.X, Screen.Height / reference.Y);
        // Those that can stay at their places go first.
        for (var i = shown.Count - 1; i >= 0; i--)
            if (free.HasRoom(shown[i].Seen, shown[i].HalfSize(pixels, false)))
            {
                Put(shown[i], shown[i].Seen, false);
                shown.RemoveAt(i);
            }
        if (Game.World.PlayerCharacter.Exists(out var party))
        {
            var seen = camera.WorldToScreen(party.Position);
            free.Take(new Vector2(seen.X, seen.Y), AroundParty * pixels);
        }
        foreach (var sign in shown)
            Put(sign, free.Toward(Screen.Size / 2, sign.Seen, sign.HalfSize(pixels, true)), true);

        void Put(PlaceSign sign, Vector2 at, bool away)
        {
            sign.Show(camera, at, pixels, distance, away);
            free.Take(at, sign.HalfSize(pixels, away));
        }
    }
}
