namespace Zelk;

/// <summary>The name of whoever a screen has turned to.</summary>
public sealed class CharacterNameView : CharacterFollower
{
    LocText _text = null!;

    public void SetName(CharacterComponent cc) => _text.SetTextValues(cc.GetShortName());

    protected override void Show(CharacterComponent character) => SetName(character);
}
