using System.Numerics;

namespace Zelk;

public sealed partial class PlayerControl
{
    public void MoveTo(Vector3 point, int discardRadius, bool allowRun) => CharacterComponent.MoveTo(point, discardRadius, allowRun);

    /// <summary>Does to the target what the thing in hand is made for.</summary>
    public void ProcessTarget(ITargetable target, bool moveToTargetIfNeed)
    {
    }

    public void TryReloadWeapon()
    {
    }

    public void TryJamFixWeapon()
    {
    }

    public void SwitchShotMode()
    {
    }

    /// <summary>Leaves everything that belongs to a battle.</summary>
    public void OnEndBattle()
    {
        CloseContextMenu();
        if (HasManualTarget)
            SwitchManualTarget();
        Selection.ClearSelection();
        Selection.ClearHighlight();
    }
}
