namespace Zelk;

/// <summary>The partner tells its name, and the player knows it from now on.</summary>
public sealed class DialogShowNameNode : StateNode
{
    public override void Start()
    {
        if (OwnerComponent is not CharacterComponent character)
            return;
        character.Character.AddKey(GameConstants.KEY_SHOWNAME);
        Game.World.HUD.Dialog.UpdateName(character.GetShortName());
    }
}
