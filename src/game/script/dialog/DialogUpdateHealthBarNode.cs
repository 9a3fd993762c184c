/*
 * Sends the owner's health to the dialog window as a fraction; an owner that is no character
 * changes nothing.
 */
namespace Zelk;

/// <summary>Shows how the partner feels by now.</summary>
public sealed class DialogUpdateHealthBarNode : StateNode
{
    public override void Start()
    {
        if (OwnerComponent is CharacterComponent character)
            Game.World.HUD.Dialog.UpdateHealthBar(HealthOf(character));
    }

    /// <summary>
    /// The cast makes this a float division: 30 of 40 gives 0.75.
    /// </summary>
    internal static float HealthOf(CharacterComponent character) => (float)character.Character.HP / character.Character.Stats.HitPoints;
}
