namespace Zelk;

/// <summary>Marks a place where the game must not save by itself.</summary>
public sealed class AutosaveBlocker : Component
{
    protected override void OnEnable() => Game.World.CircleSavesController.Blocked = true;

    protected override void OnDisable() => Game.World.CircleSavesController.Blocked = false;
}
