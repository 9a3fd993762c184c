namespace Zelk;

/// <summary>A place that acts on the characters inside as world time goes by.</summary>
public abstract class Zone : Component
{
    public float _valuePerSec = 1;
    public float _threshold = 100;

    /// <summary>One entry for each collider that is inside.</summary>
    protected readonly List<CharacterComponent> _characters = [];

    /// <summary>How strong the zone looks on detectors.</summary>
    public float CalcPower => _valuePerSec / 500 * (_threshold / 3);

    public bool IsInsideZone(CharacterComponent cc) => _characters.Contains(cc);

    /// <summary>Game seconds; 0 while the clock stands still.</summary>
    public virtual void GameUpdate(float delta)
    {
    }

    protected override void OnEnable() => Game.World.worldTime.OnTimer.Add(Act);

    protected override void OnDisable() => Game.World.worldTime.OnTimer.Remove(Act);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<CharacterComponent>().Exists(out var character))
            _characters.Add(character);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Who was destroyed inside can no longer say which character it was.
        if (other == null)
            _characters.RemoveAll(static x => x == null);
        else if (other.SceneObject.Get<CharacterComponent>().Exists(out var character))
            _characters.Remove(character);
    }

    /// <summary>Until the party is placed in a new level, it stands where it stood in the old one.</summary>
    void Act(float delta)
    {
        if (!Game.World.IsLevelLoading)
            GameUpdate(delta);
    }
}
