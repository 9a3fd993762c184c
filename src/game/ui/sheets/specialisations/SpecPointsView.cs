/*
 * Shows the free points at once and again at each change; for a character without proto stats the
 * text stays as it is.
 */
namespace Zelk;

/// <summary>The points that can be spent in the tree.</summary>
public sealed class SpecPointsView : CharacterFollower
{
    LocText _text = null!;

    protected override void Show(CharacterComponent character)
    {
        if (character.Character.GetProtoStats() is not { } stats)
            return;
        Watch(stats.FreeSpecPointsObservable, _ => _text.SetTextValues(stats.FreeSpecPointsObservable.Value));
        _text.SetTextValues(stats.FreeSpecPointsObservable.Value);
    }
}
