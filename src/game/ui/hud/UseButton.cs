namespace Zelk;

/// <summary>The button that does the obvious with what the player faces. It belongs to touch screens and is not drawn yet.</summary>
public sealed class UseButton : Component
{
    public enum TargetType
    {
        Use,
        Speak,
        Move,
        Attack,
        None,
        NotInited,
    }

    /// <summary>Told whether the button is held.</summary>
    public EventList<bool> OnPress { get; } = new();

    public EventList OnCancel { get; } = new();

    [field: NonSerialized]
    public TargetType Type { get; private set; } = TargetType.NotInited;

    public void SetTargetType(TargetType type) => Type = type;
}
