namespace Zelk;

/// <summary>Decides for everybody but the player.</summary>
public sealed class AIControl : CharacterControl
{
    public override void OnCollectBattleExp(int exp) => CharacterComponent.ResetAIBattleData();
}
