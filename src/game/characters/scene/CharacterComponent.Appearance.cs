namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Skin, hair and beard, as the character has them.</summary>
    public void InitAppearance()
    {
    }

    /// <summary>Hides hair and beard under what covers them.</summary>
    public void InvalidateAppearance()
    {
    }
}
