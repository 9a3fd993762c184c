using System.Numerics;

namespace Zelk;

public partial class Explosive
{
    const float HeightOverHolder = 0.2f;

    /// <summary>
    /// The clock calls this for every time it was armed for: only the one that still holds sets it off.
    /// </summary>
    public void OnTimer()
    {
        if (!IsArmed || m_Timer > Game.World.worldTime.Time || EntityComponent == null)
            return;
        if (WentOffUnheard(EntityComponent))
            Vanish(EntityComponent);
        else if (EntityComponent is ExplosiveComponent lying)
        {
            m_Timer = NotArmed;
            PlayBoom();
            lying.Explosion(false, Game.World.PlayerCharacter);
        }
        else
            SpawnAndBoomItem();
    }

    /// <summary>Goes off in a pocket or a chest: it is put beside its holder first.</summary>
    public void SpawnAndBoomItem()
    {
        m_Timer = NotArmed;
        var holder = EntityComponent;
        var proto = Prototype;
        var template = proto == null ? null : proto.Template;
        if (holder == null || template == null)
            return;
        var spawned = template.Instantiate(holder.Position + new Vector3(0, HeightOverHolder, 0), Quaternion.Identity);
        var carrier = holder as CharacterComponent;
        var suicidal = carrier != null && carrier.AiBehavior == CharacterProto.AIBehavior.Suicidal;
        TakeFrom(holder);
        if (spawned.Get<EntityComponent>().Exists(out var component))
            component.SetEntity(this);
        else
            Log.Error($"{spawned.Name}: eComp is null");
        if (EntityComponent is ExplosiveComponent lying && lying != null)
        {
            PlayBoom();
            lying.Explosion(carrier != null, suicidal ? carrier : Game.World.PlayerCharacter);
        }
        if (carrier != null && !carrier.IsPlayer && carrier.IsDead && fraction == GameConstants.KEY_ITEM_STOLEN)
            Game.World.Services.ApplyAchievement("CLASSIC", 1);
    }

    /// <summary>
    /// Whoever comes back can't see what burns there before the picture of the journey has faded. What would hit them until
    /// then has gone off while they were away, unless they brought it along.
    /// </summary>
    bool WentOffUnheard(EntityComponent holder)
    {
        var world = Game.World;
        if (!world.LevelChange.IsArriving || holder is CharacterComponent { IsPlayerOrTeammate: true } || !Prototype.Exists(out var proto))
            return false;
        // One cell for skilled hands, which make it reach farther, and one since it may lie anywhere in its own.
        var reach = (proto.Reach + 2) * Pathfinder.CellSize;
        return IsNear(world.PlayerCharacter) || world.GetAllTeamMates().Any(IsNear);

        bool IsNear(CharacterComponent? member) => member != null && Distances.Flat(member.Position - holder.Position).Length() < reach;
    }

    void Vanish(EntityComponent holder)
    {
        m_Timer = NotArmed;
        if (holder is ExplosiveComponent)
            holder.SceneObject.Destroy();
        else
            TakeFrom(holder);
    }

    void TakeFrom(EntityComponent holder)
    {
        switch (holder)
        {
            case CharacterComponent character:
                character.Cell();
                if (character.Character.LetGo(this))
                    character.InvalidateWeapon(false, null);
                else
                    character.Character.Inventory.Remove(this);
                break;
            case ChestComponent chest:
                chest.chest?.Inventory.Remove(this);
                break;
            case InteractiveComponent interactive:
                interactive.interactive?.Inventory.Remove(this);
                break;
        }
    }

    void PlayBoom()
    {
        if (Game.World.PlayerCharacter.Exists(out var player) && Prototype.Exists(out var proto))
            player.PlayRandomSound(proto.BoomSounds, 1, CharacterComponent.AudioSourceType.Character);
    }
}
