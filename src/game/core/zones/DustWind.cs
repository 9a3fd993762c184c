using System.Numerics;

namespace Zelk;

/// <summary>A cloud of dust that goes round its path, day after day.</summary>
public sealed class DustWind : Zone
{
    /// <summary>Seconds. A cloud that moves lets go of people for moments, which is no way out.</summary>
    const double Gap = 5;

    /// <summary>The corners of a closed path.</summary>
    public SceneObject[] path = [];

    /// <summary>Milliseconds of the world's time for one round.</summary>
    public long timeCycle = WorldTime.DayInMs;

    public EffectProto? dustEffect;

    /// <summary>What the player is told inside: the group of texts below "notification".</summary>
    public string messages = "dust";

    [NonSerialized]
    double lastInside = -Gap;

    /// <summary>The note is this cloud's own. At first it may be from a day before, which nobody else takes away.</summary>
    [NonSerialized]
    bool hasNoted = true;

    public override void GameUpdate(float delta)
    {
        // An effect may kill, and the dead may leave at once.
        foreach (var character in _characters.ToArray())
            if (character != null && dustEffect != null && !character.Character.HasUniformPerk(UniformPerk.OZK) && !character.Character.HasEffect(dustEffect))
                character.BeginEffect(dustEffect, null);
        var player = Game.World.PlayerCharacter;
        if (player != null && IsInsideZone(player))
        {
            if (lastInside + Gap < Time.Now)
                Game.World.Msg(true, $"notification.{messages}.{(player.Character.HasUniformPerk(UniformPerk.OZK) ? "kept_out" : "breathed")}");
            lastInside = Time.Now;
            Game.World.notebook.AddNote(GameConstants.KEY_PLAYER_IN_DUST);
            hasNoted = true;
            // Nobody meets anybody in a dust storm.
            WorldMapView.ResetEncounterTime();
        }
        else if (hasNoted)
        {
            Game.World.notebook.RemoveNote(GameConstants.KEY_PLAYER_IN_DUST);
            hasNoted = false;
        }
    }

    protected override void OnStart() => Place();

    protected override void OnStep() => Place();

    void Place()
    {
        if (path.Length == 0)
            return;
        var way = (float)(Game.World.worldTime.Time % timeCycle / (double)timeCycle) * path.Length;
        var corner = (int)way % path.Length;
        Position = Vector3.Lerp(path[corner].Position, path[(corner + 1) % path.Length].Position, Maths.Clamp01(way - corner));
    }
}
