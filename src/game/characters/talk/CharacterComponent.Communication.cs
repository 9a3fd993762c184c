using static Zelk.GameEvents;

namespace Zelk;

// Two characters who talk with each other hold each other's name. One that is not returned means nothing, and is dropped.
public sealed partial class CharacterComponent
{
    [NonSerialized]
    readonly List<CharacterComponent> _charactersInRange = [];

    public bool HasCommunication()
    {
        if (!Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ))
            return false;
        if (Partner.Exists(out var partner) && partner.Character.GetValue(GameConstants.KEY_COMMUNICATION_OBJ) == Name)
            return true;
        Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
        return false;
    }

    /// <summary>Looks for somebody nearby who has time to talk and wants to.</summary>
    public bool TryToBeginCommunication(float dist)
    {
        if (HasCommunication())
            return false;
        GetCharactersInRange(Position, dist, false, _charactersInRange);
        foreach (var other in _charactersInRange)
            if (!other.InBattle && !other.InDialog && !other.HasAction && !other.InSleepState && CheckVisibility(other)
                && Game.World.gameEvents.OnCharacterCommunicationCommand(CommunicationEventType.Connect, other, this))
                return true;
        return false;
    }

    /// <summary>Tells the partner something. Without one, all that can be said is that one is wanted.</summary>
    public bool SendCommunicatioCommand(CommunicationEventType command)
    {
        var linked = Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ);
        if (linked == (command == CommunicationEventType.Connect))
            return false;
        var partner = linked ? Partner : null;
        if (linked && partner == null)
        {
            Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
            return false;
        }
        return Game.World.gameEvents.OnCharacterCommunicationCommand(command, partner, this);
    }

    /// <summary>Ends a talk with another character, for both of them.</summary>
    public void CloseCommunication()
    {
        if (!Character.HasKey(GameConstants.KEY_COMMUNICATION_OBJ))
            return;
        var partner = Partner;
        // Both are free before anybody hears of it, so that whoever then ends the talk again ends nothing.
        Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
        if (partner != null)
        {
            partner.Character.RemoveKey(GameConstants.KEY_COMMUNICATION_OBJ);
            Game.World.gameEvents.OnCharacterCommunicationCommand(CommunicationEventType.Close, partner, null);
        }
        Game.World.gameEvents.OnCharacterCommunicationCommand(CommunicationEventType.Close, this, null);
    }

    /// <summary>A script that begins anew, after a rest or a save, doesn't know of the talk that the character was in.</summary>
    public override void PlayBehavior(bool delayed)
    {
        StopPrevBehavior();
        CloseCommunication();
        base.PlayBehavior(delayed);
    }

    /// <summary>The player talks with the character, or through it with somebody.</summary>
    public void OnDialogBegin()
    {
        CloseCommunication();
        InDialog = true;
        Motions.ResetTrigger("TalkEnd");
        Game.World.gameEvents.OnDialog(this, DialogEventType.DialogBegin);
    }

    public void OnDialogEnd()
    {
        InDialog = false;
        Motions.Trigger("TalkEnd");
        Controller?.OnDialogEnd();
        EndHeadLook();
        Game.World.gameEvents.OnDialog(this, DialogEventType.DialogEnd);
    }

    CharacterComponent? Partner =>
        GameUtils.FindHierarchicalObject(Character.GetValue(GameConstants.KEY_COMMUNICATION_OBJ)).Exists(out var other) ? other.Get<CharacterComponent>() : null;
}
