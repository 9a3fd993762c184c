namespace Zelk;

/// <summary>Carries out what the player orders.</summary>
public sealed class PlayerControl : CharacterControl
{
    /// <summary>The player aims at whatever is near, not only at characters.</summary>
    public bool HasManualTarget => false;

    public bool LockInput { get; set; }

    public override bool IsInputLocked => LockInput;

    public override void OnStart()
    {
        Game.World.Player = this;
        // People speak otherwise to a woman.
        Localization.EnableOverride(CharacterComponent.Character.creatureProto is var body && body != null && !body.IsMale);
    }

    /// <summary>Leaves everything that belongs to a battle.</summary>
    public void OnEndBattle()
    {
    }
}
