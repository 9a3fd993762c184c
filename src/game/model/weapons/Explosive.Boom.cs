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
        if (EntityComponent is ExplosiveComponent lying)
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
