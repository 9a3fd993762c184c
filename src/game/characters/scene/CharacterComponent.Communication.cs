using static Zelk.GameEvents;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Ends a talk with another character, for both of them.</summary>
    public void CloseCommunication()
    {
        if (!Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ))
            return;
        var other = GameUtils.FindHierarchicalObject(Character.GetValue(GameConstants.KEY_COMMUNICATION_OBJ));
        var partner = other == null ? null : other.Get<CharacterComponent>();
        // Both are free before anybody hears of it, so that whoever then ends the talk again ends nothing.
        Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
        if (partner != null)
        {
            partner.Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
            Game.World.gameEvents.OnCharacterCommunicationCommand(CommunicationEventType.Close, partner, null);
        }
        Game.World.gameEvents.OnCharacterCommunicationCommand(CommunicationEventType.Close, this, null);
    }
}
