/*
 * Listens for communication commands and answers those that name the owner. OnCommand compares
 * names and command, lets Obey carry the command out, and only then calls Happened and returns
 * true. A connection is kept as KEY_COMMUNICATION_OBJ on both characters, each holding the other's
 * name, and IsFree refuses anyone who already has that key.
 */
using static Zelk.GameEvents;

namespace Zelk;

/// <summary>Answers what other characters want of the owner: to begin a talk, to say something, or to end it.</summary>
public sealed class OnCharacterCommunicationCommandEventNode : EventNode
{
    const float Distance = 5;

    CommunicationEventType command;

    protected override void Listen(GameEvents events) => events.onCharacterCommunicationCommandEvent += OnCommand;

    protected override void Ignore(GameEvents events) => events.onCharacterCommunicationCommandEvent -= OnCommand;

    protected override void Keys(NodeKeys keys) => keys.Choice("command", ref command);

    bool OnCommand(CommunicationEventType asked, CharacterComponent? target, CharacterComponent? initiator)
    {
        if (gameObject == null)
            return false;
        // Without a target, the owner itself must be the initiator of a Connect. The node's own
        // command isn't compared here, and Happened isn't called, so the script stays where it is.
        if (target == null)
            return asked == CommunicationEventType.Connect && initiator != null && initiator.Name == gameObject.Name && initiator.TryToBeginCommunication(Distance);
        // Obey must stay the last test, because it changes the characters; the names and the
        // command have to fit before that.
        if (target.Name != gameObject.Name || asked != command || !Obey(target, initiator))
            return false;
        Happened();
        return true;
    }

    bool Obey(CharacterComponent target, CharacterComponent? initiator)
    {
        switch (command)
        {
            case CommunicationEventType.Close:
                target.CloseCommunication();
                return true;
            case CommunicationEventType.Talk:
                return true;
            // If either side is missing or busy, the case falls through to the default, and
            // neither character gets a key.
            case CommunicationEventType.Connect when initiator != null && IsFree(target) && IsFree(initiator):
                initiator.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, target.Name);
                target.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, initiator.Name);
                return true;
            default:
                return false;
        }
    }

    static bool IsFree(CharacterComponent who) =>
        !who.IsDead && !who.InBattle && !who.InDialog && !who.HasAction && !who.InSleepState && !who.Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ);
}
