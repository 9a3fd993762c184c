namespace Zelk;

/// <summary>The level in the tree, which is what the next specialisation costs.</summary>
public sealed class SpecLevelView : CharacterFollower
{
    /// <summary>Texts have it where the number belongs.</summary>
    internal const string Place = "$SPEC_LVLP$";

    LocText _text = null!;

    protected override void Show(CharacterComponent character)
    {
        if (character.Character.GetProtoStats() is not { } stats)
            return;
        Watch(stats.SpecLevelObservable, _ => Tell(stats.SpecLevelObservable.Value));
        Tell(stats.SpecLevelObservable.Value);
    }

    void Tell(int level)
    {
        _text.AddReplace(Place, $"{level}");
        _text.SetTextValues(level);
    }
}
