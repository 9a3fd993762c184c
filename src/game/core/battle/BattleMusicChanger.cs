namespace Zelk;

/// <summary>On a place that has battle music of its own, which is heard as long as this is active. No level has one yet: it waits for authors.</summary>
public sealed class BattleMusicChanger : Component
{
    public AudioClipRef newMusic = new();

    /// <summary>What is heard elsewhere.</summary>
    [NonSerialized]
    AudioClipRef? buMusic;

    protected override void OnEnable()
    {
        if (Game.World == null)
            return;
        var sounds = Game.World.HUD.m_Sounds;
        (buMusic, sounds.m_Battle) = (sounds.m_Battle, newMusic);
    }

    protected override void OnDisable()
    {
        if (buMusic is not null && Game.World != null)
            Game.World.HUD.m_Sounds.m_Battle = buMusic;
        buMusic = null;
    }
}
