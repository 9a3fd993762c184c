namespace Zelk;

public sealed partial class CharacterComponent
{
    protected override void OnStep()
    {
        if (!_isInited)
            return;
        if (!_spawn)
            Spawn();
        _ragdoll?.Simulate();
        if (IsDead && !_dead)
            Dead(null, regularKillMode);
        else
            UpdateRandomIdle();
        Controller?.Update();
        _action?.Update();
        UpdateMovement();
        UpdateAnimState();
    }

    protected override void OnAfterStep() => UpdateHeadLook();
}
