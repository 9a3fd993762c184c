namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The party has come to another level.</summary>
    public void OnLevelIn()
    {
        ResetCustomSpeed();
        InvalidateWeapon(false, null);
    }

    /// <summary>Leaves all behind that belongs to the level.</summary>
    public void OnLevelOut()
    {
        ResetCustomSpeed();
        CloseCommunication();
        StopAction();
        (_lastAttackResult.target, _lastAttackResult.hit, mTarget) = (null, false, null);
        Character.battleTargets.Clear();
        Noises.ForgetGround();
        ResetAIBattleData();
    }
}
