using System.Numerics;
using static Zelk.CharacterComponent;
using static Zelk.WeaponProto;

namespace Zelk;

/// <summary>What the clips of attacks tell: the arm swings back, the blow lands, a shot leaves the barrel.</summary>
sealed partial class Striker
{
    public void OnAnimPreAttack()
    {
        Thrown = null;
        var proto = owner.Character.WeaponProto;
        if (proto == null)
            return;
        owner.PlayRandomSound(proto.PreAttackSounds, 1, AudioSourceType.Character);
        if (proto.GetMode(owner.Character.shotMode).ModeType != ModeType.Throw && !proto.IsThrowWeapon)
            return;
        if (proto.HasPerkEx(WeaponPerkEx.Projectile))
            LetFly(proto);
        owner.HideWeapon();
    }

    /// <summary>What flies strikes when it arrives, everything else now.</summary>
    public void OnAnimAttack()
    {
        var proto = owner.Character.WeaponProto;
        if (Thrown == null || proto == null || !proto.HasPerkEx(WeaponPerkEx.Projectile))
            Attack();
    }

    /// <summary>
    /// The animation shows another shot. The first one belongs to the attack itself; whether the later ones left the barrel
    /// was decided then.
    /// </summary>
    public void OnAnimShot()
    {
        var proto = owner.Character.WeaponProto;
        if (proto == null)
            return;
        ShotCount++;
        var fired = ShotCount < 32 && (ShotMask & (1 << ShotCount)) != 0;
        if (fired)
        {
            ShowShot(proto);
            if (MissedTo is { } missed)
            {
                owner.PlayRandomSoundAtPosition(proto.MissSounds, missed, 1, AudioSourceType.Character);
                ShowMiss(proto);
            }
        }
        var target = HitCharacter;
        if (target == null)
            return;
        if (!fired && ShotCount >= proto.GetMode(ShotMode).Shots)
            ShowShot(proto);
        Shake(target);
    }

    /// <summary>One blow of several: the next one comes from another side.</summary>
    public void OnAnimChangeAttackDir(int direction)
    {
        if (HitCharacter.Exists(out var target))
            target.SetAttackDirection(owner.Position, direction);
    }

    public void StartProjectile(SceneObject thrown)
    {
        if (thrown.Get<Projectile>().Exists(out var projectile))
            projectile.Spawn(owner, Target);
    }

    /// <summary>Whom the last attack hit, if it can still flinch.</summary>
    CharacterComponent? HitCharacter =>
        Last is { hit: true, target: CharacterComponent target } && target != null && !target.IsDead && !target.HasStun ? target : null;

    void ShowShot(WeaponProto proto)
    {
        if (owner.Hands.Held.Exists(out var held))
            held.Shot();
        owner.PlayRandomSound(proto.GetMode(ShotMode).Sounds, 1, owner.GetWeaponAudioSourceType);
    }

    /// <summary>A bullet that met nobody throws up the ground one cell behind its target.</summary>
    public void ShowMiss(WeaponProto proto)
    {
        if (proto.AmmoCapacity <= 0 || Last.target is not { } target || !Alive(target))
            return;
        var place = target.TargetPosition;
        var way = Distances.Flat(place - owner.Position);
        if (way != Vector3.Zero)
            place += Vector3.Normalize(way) * Pathfinder.CellSize;
        if (ResourceManager.Load<Template>("Particles/BulletDust", ResourceManager.EXT_TEMPLATE).Exists(out var dust))
            dust.Instantiate(place, Quaternion.Identity);
    }

    void Shake(CharacterComponent victim)
    {
        victim.Motions.Trigger("Hit");
        var body = victim.Character.creatureProto;
        if (body == null)
            return;
        victim.PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
        if (victim.Heart.Exists(out var heart))
            Game.World.HUD.ShowHitBlood(heart.Position, Rotations.Look(Distances.Flat(owner.Position - victim.Position)), 0, false, body.bloodType);
    }

    /// <summary>A copy leaves the hand, where the thing itself is hidden.</summary>
    void LetFly(WeaponProto proto)
    {
        var (held, template) = (owner.Hands.Held, proto.Template);
        if (held == null || template == null || template.Root.Get<Projectile>() == null)
        {
            Log.Error($"Wrong projectile setup {proto.Name} Check WeaponLink component exist");
            return;
        }
        Thrown = template.Instantiate(held.Position, held.SceneObject.Rotation);
        MakeLifeless(Thrown);
        StartProjectile(Thrown);
    }
}
