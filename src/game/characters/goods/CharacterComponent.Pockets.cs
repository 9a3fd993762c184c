/*
 * Lets one character go through the belongings of another: DoPocket sends a dead target to
 * LootBodies and a living one to OpenPocket. For the dead, MergeItem gathers the goods of the
 * bodies in one cell into a temporary inventory, while worn things also stay in their slots. When
 * the window closes, CkeckSlostsOnClose must run on the bodies before OnPocketClosed, because it
 * tells what was taken by what is missing from the loot. A living target shows its own inventory,
 * so nothing has to be put back.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    const string Butchered = "CANIBAL_LOOTED";

    /// <summary>Looks through what the dead leave, all those of one cell together, or into a living pocket.</summary>
    public void DoPocket(CharacterComponent target, bool steal)
    {
        var world = Game.World;
        if ((world.battle.InBattle && !world.battle.IsOwnTurn(this)) || (steal && target.IsMoving))
            return;
        // The hallucination script runs instead of the search, so no window opens from here.
        if (HasHallucinating)
            PlayState(LoadScript(target.IsDead ? "Entities/Behavior/Hallucinating_DogMeat" : "Entities/Behavior/Hallucinating_Steal"), SceneObject);
        else if (target.IsDead)
            LootBodies(target, steal);
        else
            OpenPocket(target, steal);
    }

    /// <summary>Puts all that a character owns into one place. What it wears stays on it too, until somebody takes it.</summary>
    public void MergeItem(Inventory inv, Character character)
    {
        // The mark lets CheckMoney see the pockets of a body once; goods put back and looted again
        // are not counted a second time.
        var isNew = !character.HasKey(GameConstants.KEY_LOOTED);
        foreach (var item in character.Inventory.GetItems().ToArray())
        {
            if (isNew)
                Character.results.CheckMoney(item);
            inv.Add(item, false);
        }
        if (isNew)
            character.AddKey(GameConstants.KEY_LOOTED);
        character.Inventory.Clear();
        // These items are now in the loot and in their slots at once, so the loot must later go
        // through CkeckSlostsOnClose, or they would exist twice.
        foreach (var item in character.UpdateItems())
            if (item is not null)
                inv.Add(item, false);
    }

    /// <summary>Somebody goes through the pockets of this body.</summary>
    public void OnDeadLoot(bool fromCanibal)
    {
        if (Character.CharProto.Exists(out var proto))
            PlayState(proto.OnPocket.Get(), SceneObject);
        if (!fromCanibal || !IsHuman || Character.HasKey(Butchered))
            return;
        // Marked before the meat is loaded, so a body gives at most one helping, even if the
        // loading fails.
        Character.AddKey(Butchered);
        var meat = ResourceManager.Load<ItemProto>("Entities/Consumable/Meat", ResourceManager.EXT_ASSET);
        if (meat == null || meat.CreateEntity() is not Item portion)
            return;
        portion.Count = 2;
        // LootBodies calls this before MergeItem, so the meat reaches the loot in the same search.
        Character.Inventory.Add(portion, false);
    }

    /// <summary>What was not taken out of the loot stays on the body.</summary>
    public void CkeckSlostsOnClose(Inventory target)
    {
        var character = Character;
        var hands = character.MainItem;
        var isDisarmed = false;
        for (var i = 0; i < hands.Length; i++)
        {
            if (!IsTaken(hands[i]))
                continue;
            hands[i] = null;
            isDisarmed = true;
        }
        if (isDisarmed)
            InvalidateWeapon(false, null);
        if (IsTaken(character.Cap))
        {
            character.Cap = null;
            InvalidateCap();
        }
        if (IsTaken(character.Armor))
        {
            character.Armor = null;
            InvalidateArmor();
        }
        if (IsTaken(character.Mask))
        {
            character.Mask = null;
            InvalidateMask();
        }
        if (IsTaken(character.Rucksack))
        {
            character.Rucksack = null;
            InvalidateRucksack();
            InvalidateShield(InvalidateShieldMode.Auto);
        }

        // Remove does two jobs. Success means the item was left: it stays worn and leaves the loot
        // before OnPocketClosed could put it into the pockets as well. Failure means it was taken,
        // and the slot must be emptied.
        bool IsTaken(Item? worn) => worn is not null && !target.Remove(worn);
    }

    /// <summary>What nobody wanted goes back to the body that was asked first.</summary>
    public void OnPocketClosed(Inventory target)
    {
        foreach (var item in target.GetItems().ToArray())
            Character.Inventory.Add(item, false);
        target.Clear();
    }

    void LootBodies(CharacterComponent target, bool steal)
    {
        var loot = new Inventory(null) { OwnerName = target.Name };
        // The target comes first, so it gets the leftovers in Close as long as it still exists.
        var bodies = new List<CharacterComponent> { target };
        foreach (var behavior in Game.World.Behaviors)
            if (behavior is CharacterComponent other && other != target && other.IsDead && (other._cell.X, other._cell.Y) == (target._cell.X, target._cell.Y))
                bodies.Add(other);
        foreach (var body in bodies)
        {
            body.OnDeadLoot(HasPerk(CharacterStats.Perk.Cannibal));
            MergeItem(loot, body.Character);
        }
        Game.World.HUD.ShowPocket(this, loot, steal, "", Close, target);
        PlayLootSound(Game.World.HUD.m_Sounds.bodyLoot);

        void Close(Inventory left)
        {
            // A blast may have destroyed some of them meanwhile.
            bodies.RemoveAll(x => x == null);
            foreach (var body in bodies)
                body.CkeckSlostsOnClose(left);
            if (bodies.Count > 0)
                bodies[0].OnPocketClosed(left);
        }
    }

    void OpenPocket(CharacterComponent target, bool steal)
    {
        // Lowered first, because the script played below may raise it to keep the window shut.
        target.CloseBackpackByScript = false;
        if (target.Character.CharProto.Exists(out var proto))
            PlayState(proto.OnPocket.Get(), target.SceneObject);
        if (target.CloseBackpackByScript)
            return;
        target.Character.Inventory.OwnerName = target.Name;
        Game.World.HUD.ShowPocket(this, target.Character.Inventory, steal, "", null, target);
        PlayLootSound(Game.World.HUD.m_Sounds.bodyPocket);
    }

    static void PlayLootSound(AudioClipRef[] sounds)
    {
        var player = Game.World.PlayerCharacter;
        if (player != null)
            player.PlayRandomSound(sounds, 1, AudioSourceType.Character);
    }
}
