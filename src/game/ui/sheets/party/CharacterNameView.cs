namespace Zelk;

/// <summary>The name of whoever a screen has turned to.</summary>
public sealed class CharacterNameView : CharacterFollower
{
    LocText _text = null!;

    public void SetName(CharacterComponent cc) => _text.SetTextValues(cc.GetShortName());

    /// <summary>For add-ons that exchange the player's character while its name is shown.</summary>
    public void ReSubscribeOnPlayer(CharacterComponent? from, CharacterComponent? to)
    {
        if (to != null)
            SetName(to);
    }

    protected override void Show(CharacterComponent character) => SetName(character);
}
