namespace Zelk;

/// <summary>Decides for everybody but the player.</summary>
public sealed class AIControl : CharacterControl
{
    /// <summary>Looks on.</summary>
    public override void OnTurnUpdate() => SkipTurn(true);

    public override void OnCollectBattleExp(int exp) => CharacterComponent.ResetAIBattleData();
}
