using GroundType = Zelk.CreatureProto.SoundsData.GroundType;

namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    int _groundID;

    [NonSerialized]
    GroundType _groundType;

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
        (_groundID, _groundType) = (0, GroundType.Default);
        ResetAIBattleData();
    }

    /// <summary>An object under the feet decides how steps sound.</summary>
    public void BeginGroundType(int objectid, GroundType type) => (_groundID, _groundType) = (objectid, type);

    public void EndGroundType(int objectid)
    {
        if (objectid == _groundID)
            (_groundID, _groundType) = (0, GroundType.Default);
    }
}
