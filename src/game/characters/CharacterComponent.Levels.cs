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
        Striker.Forget();
        Character.battleTargets.Clear();
        Noises.ForgetGround();
        ResetAIBattleData();
    }
}
