namespace Zelk;

/// <summary>The button that does the obvious with what the player faces.</summary>
public sealed partial class UseButton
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
}
