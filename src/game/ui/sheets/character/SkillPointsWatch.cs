namespace Zelk;

/// <summary>Tells when somebody's points are put into skills: nobody needs to hear of them before.</summary>
public sealed class SkillPointsWatch : Component
{
    EventList _onSpent = new();

    [NonSerialized]
    (CharacterComponent? Whose, int Left) before;

    protected override void OnEnable() => before = default;

    protected override void OnStep()
    {
        var whose = CharacterSelectorHUD.GetCurrent();
        var now = (whose, whose.Character.GetProtoStats()!.FreeSkillPointsObservable.Value);
        var (known, left) = before;
        before = now;
        if (known == whose && now.Value < left)
            _onSpent.Raise();
    }
}
