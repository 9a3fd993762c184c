using System.Numerics;

namespace Zelk;

public sealed partial class PlayerHUD
{
    [NonSerialized]
    Blood? _blood;

    /// <summary>Shows for a moment where somebody was hit, if the player wants to see blood.</summary>
    public void ShowHitBlood(Vector3 pos, Quaternion rot, int damage, bool crit, CreatureProto.BloodType bloodType)
    {
        if (!GameSettings.Blood)
            return;
        if (_blood == null)
            _blood = SceneObject.GetInChildren<Blood>();
        var hit = _blood == null ? null : _blood.GetHitByDamage(damage, crit, bloodType);
        if (hit == null)
            return;
        var shown = hit.Instantiate(pos, rot);
        shown.SetParent(_blood!.SceneObject, keepWorld: true);
    }
}
