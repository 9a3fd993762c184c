namespace Zelk;

/// <summary>A text that tells how many points a level brings.</summary>
public sealed class SpecLevelIncView : Component
{
    LocText _text = null!;

    protected override void OnEnable() => _text.AddReplace(SpecLevelView.Place, $"{Game.World.GetSpecPointsPerLevelByGameDifficult()}");
}
