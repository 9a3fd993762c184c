namespace Zelk;

public sealed partial class CharacterComponent
{
    const string HallucinatingPerson = "Entities/Behavior/Hallucinating_NPC";
    const string HallucinatingThing = "Entities/Behavior/Hallucinating_Object";

    /// <summary>Begins the script of a dialog with somebody or something. Whoever sees things has another one.</summary>
    public void DoDialog(SceneObject target, TextAsset? customDialog)
    {
        if (Game.World.HUD.Inventory.IsShown)
            Game.World.HUD.DeactivateInventory();
        Game.World.HUD.DeactivateBarter();
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.StopAction();
        var person = target.Get<CharacterComponent>();
        var proto = person == null ? null : person.Character.CharProto;
        var ghost = proto != null && proto.HasSpecialty(CharacterProto.SpecialtyMask.Ghost);
        if (person == null)
            PlayState(HasHallucinating ? LoadScript(HallucinatingThing) : customDialog, HasHallucinating ? SceneObject : target);
        else if (HasHallucinating && !ghost)
            PlayState(LoadScript(HallucinatingPerson), target);
        else
            PlayState(customDialog == null && proto != null ? proto.Dialog.Get() : customDialog, target);
        LookAt(target.Position, true);
    }

    /// <summary>Ends trade and talk at once, whoever of the two is at it.</summary>
    void BreakOff(CharacterComponent other)
    {
        var hud = Game.World.HUD;
        hud.DeactivateBarter();
        if (IsPlayer || other.IsPlayer)
            hud.Inventory.Hide(true);
        if (!InDialog && !other.InDialog)
            return;
        OnDialogEnd();
        other.OnDialogEnd();
        if (hud.Dialog.InDialog)
            hud.Dialog.End();
    }

    /// <summary>The dead neither talk nor trade, unless it is their own script that kills them.</summary>
    internal void FallSilent()
    {
        if (InDialog && Game.World.PlayerCharacter.Exists(out var player))
            player.BreakOff(this);
    }

    /// <summary>Makes room for whoever asks.</summary>
    public void GoAway()
    {
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindClosestNode(Position, GetPathId(), true, 1, true) is { } beside)
            MoveTo(beside.GetPosition(), 0, true);
    }

    /// <summary>Somebody aims at the character, who takes it ill. A companion leaves the party for it.</summary>
    public void OnAimed(CharacterComponent attacker)
    {
        Character.SetRelationship(0);
        // A quarrel within the party is no war with the people of somebody else who comes along.
        if (!IsTeamMate || !Game.World.GetAllTeamMates().Exists(x => x != this && x.Character.FractionIdx == Character.FractionIdx))
            TurnFactionAgainst(attacker);
        if (IsTeamMate && attacker.IsPlayer)
        {
            Character.RemoveKey(BehaviorKey);
            Character.Caps.Set(Character.CharacterCaps.None);
            Character.SetFraction("");
            if (Character.GetProtoStats()?.ExperiencePointsObservable is { } experience)
                experience.Set(experience.Value / 10);
        }
        CloseCommunication();
        Game.World.gameEvents.OnCharacterWantBattle(this, attacker);
    }

    static TextAsset? LoadScript(string name) => ResourceManager.Load<TextAsset>(name, ResourceManager.EXT_SCRIPT);
}
