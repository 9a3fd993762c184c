using System.Numerics;
using static Zelk.WeaponProto;

namespace Zelk;

/// <summary>What the clips of attacks tell: the arm swings back, the blow lands, a shot leaves the barrel.</summary>
public sealed partial class CharacterComponent
{
    /// <summary>The thrown thing that is on its way.</summary>
    [NonSerialized]
    SceneObject? _projectile;

    public void OnAnimPreAttack()
    {
        _projectile = null;
        var proto = Character.WeaponProto;
        if (proto == null)
            return;
        PlayRandomSound(proto.PreAttackSounds, 1, AudioSourceType.Character);
        if (proto.GetMode(Character.shotMode).ModeType != ModeType.Throw && !proto.IsThrowWeapon)
            return;
        if (proto.HasPerkEx(WeaponPerkEx.Projectile))
            LetFly(proto);
        HideWeapon();
    }

    /// <summary>What flies strikes when it arrives, everything else now.</summary>
    public void OnAnimAttack()
    {
        var proto = Character.WeaponProto;
        if (_projectile == null || proto == null || !proto.HasPerkEx(WeaponPerkEx.Projectile))
            Attack();
    }

    /// <summary>
    /// The animation shows another shot. The first one belongs to the attack itself; whether the later ones left the barrel
    /// was decided then.
    /// </summary>
    public void OnAnimShot()
    {
        var proto = Character.WeaponProto;
        if (proto == null)
            return;
        _animShotCount++;
        var fired = _animShotCount < 32 && (_animShotMask & (1 << _animShotCount)) != 0;
        if (fired)
        {
            ShowShot(proto);
            if (_animShotMissed is { } missed)
            {
                PlayRandomSoundAtPosition(proto.MissSounds, missed, 1, AudioSourceType.Character);
                ShowMiss(proto, missed);
            }
        }
        var target = HitCharacter;
        if (target == null)
            return;
        if (!fired && _animShotCount >= proto.GetMode(_attackShotMode).Shots)
            ShowShot(proto);
        target.ShakeFromShot(this);
    }

    /// <summary>One blow of several: the next one comes from another side.</summary>
    public void OnAnimChangeAttackDir(int direction)
    {
        if (HitCharacter is var target && target != null)
            target.SetAttackDirection(Position, direction);
    }

    public void StartProjectile(SceneObject thrown)
    {
        if (thrown.Get<Projectile>() is var projectile && projectile != null)
            projectile.Spawn(this, mTarget);
    }

    /// <summary>Whom the last attack hit, if it can still flinch.</summary>
    CharacterComponent? HitCharacter =>
        _lastAttackResult is { hit: true, target: CharacterComponent target } && target != null && !target.IsDead && !target.HasStun ? target : null;

    void ShowShot(WeaponProto proto)
    {
        if (Hands.Held is var held && held != null)
            held.Shot();
        PlayRandomSound(proto.GetMode(_attackShotMode).Sounds, 1, GetWeaponAudioSourceType);
    }

    /// <summary>A bullet that met nobody throws up the ground.</summary>
    static void ShowMiss(WeaponProto proto, Vector3 place)
    {
        if (proto.AmmoCapacity > 0 && ResourceManager.Load<Template>("Particles/BulletDust", ResourceManager.EXT_TEMPLATE) is var dust && dust != null)
            dust.Instantiate(place, Quaternion.Identity);
    }

    void ShakeFromShot(CharacterComponent shooter)
    {
        SetAnimTrigger("Hit");
        var body = Character.creatureProto;
        if (body == null)
            return;
        PlayRandomSound(body.Sounds.BodyHit, 1, AudioSourceType.Character);
        if (Heart is var heart && heart != null)
            Game.World.HUD.ShowHitBlood(heart.Position, Rotations.Look(Distances.Flat(shooter.Position - Position)), 0, false, body.bloodType);
    }

    /// <summary>A copy leaves the hand, where the thing itself is hidden.</summary>
    void LetFly(WeaponProto proto)
    {
        var (held, template) = (Hands.Held, proto.Template);
        if (held == null || template == null || template.Root.Get<Projectile>() == null)
        {
            Log.Error($"Wrong projectile setup {proto.Name} Check WeaponLink component exist");
            return;
        }
        _projectile = template.Instantiate(held.Position, held.SceneObject.Rotation);
        MakeLifeless(_projectile);
        StartProjectile(_projectile);
    }
}
