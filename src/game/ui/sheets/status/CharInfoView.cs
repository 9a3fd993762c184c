/*
 * Shows the name, the level and the way to the next level, after taking the level-ups that are
 * waiting. Show then watches level and experience, and a change of either runs Setup, which fills
 * everything again. The texts, the bar and the level-up sign are optional and passed over when
 * missing.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Who somebody is, and how far it is to the next level.</summary>
public sealed class CharInfoView : CharacterFollower
{
    LocText? _levelText;
    LocText? _experienceText;
    LocText? _experiencePercentageText;
    LocText? _nameText;
    Slider? _experienceProgress;

    /// <summary>There is a level to be had.</summary>
    SceneObject? _levelup;

    public void Setup()
    {
        if (Followed.Exists(out var character))
            Setup(character);
    }

    public void SetLevel(int level) => Tell(_levelText, level);

    public void SetExperience(long exp)
    {
        // Needs a followed character that has a CharProto.
        var proto = Followed!.Character.CharProto!;
        var (offset, next) = (proto.GetExperienceOffset(), proto.GetNextLevelExp());
        // Counts from where the present level began: with an offset of 1000, the next level at
        // 3000 and 1500 points, it is 500 of 2000, or 0.25.
        var share = (float)(exp - offset) / (next - offset);
        if (_levelup != null)
            _levelup.SetActive(share >= 1);
        if (share >= 1)
            Game.World.TutorialController.HandleEvent(TutorialEvent.LevelUp);
        Tell(_experienceText, exp - offset, next - offset);
        Tell(_experiencePercentageText, share);
        if (_experienceProgress != null)
            _experienceProgress.SetSilently(share);
    }

    public void SetName(string name) => Tell(_nameText, name);

    protected override void Show(CharacterComponent character)
    {
        if (character.Character.CharProto == null || character.Character.GetProtoStats() is not { } stats)
            return;
        // Each round has to bring HasLevelUp nearer to false, or this wouldn't end. It runs before
        // the watches, so Setup shows only the level that is reached.
        while (Game.World.HasLevelUp)
            Game.World.NextXPLevel();
        Watch(stats.GetValueObservable(Stat.Level), Setup);
        Watch(stats.ExperiencePointsObservable, Setup);
        Setup(character);
    }

    static void Tell(LocText? text, params object?[] values)
    {
        if (text != null)
            text.SetTextValues(values);
    }

    void Setup(CharacterComponent character)
    {
        var stats = character.Character.GetProtoStats()!;
        SetLevel(stats.GetValueObservable(Stat.Level).Value);
        SetExperience(stats.ExperiencePointsObservable.Value);
        SetName(character.GetShortName());
    }
}
