namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The blow or shot that was begun reaches its target now.</summary>
    public void Attack()
    {
    }
}
