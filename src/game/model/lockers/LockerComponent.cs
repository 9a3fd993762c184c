using System.Numerics;

namespace Zelk;

/// <summary>The scene side of chests and doors: what can be opened, aimed at and broken.</summary>
public partial class LockerComponent : TargetableComponent
{
    /// <summary>What a lock adds to experience when its code is known, in parts of its level.</summary>
    internal const int LevelsPerExperience = 3;

    public Locker? locker => Entity as Locker;

    protected LockerProto? Proto => locker?.Prototype;

    public override bool CanTargetable() => Proto.Exists(out var proto) && proto.HitPoints > 0;

    /// <summary>The place beside it that is nearest to a point.</summary>
    public Vector3 GetTargetPosition(Vector3 center) => TargetPlaces.Nearest(SceneObject, center);

    public void Close() => OnClose();

    public virtual void OnClose()
    {
    }

    public virtual bool CanClose() => false;

    public virtual void OnHPChanged(int newHP)
    {
    }

    public void InvalidateTargetInfo()
    {
        if (locker is { } own && Proto.Exists(out var proto))
            InvalidateTargetInfo(proto.HitPoints, own.damage);
    }

    public void PlayHitSound()
    {
        if (Proto.Exists(out var proto) && proto.soundHit.Length > 0)
            Play(proto.soundHit[Rand.ForShow.Range(0, proto.soundHit.Length)]);
    }

    /// <summary>Its own sound, or the one that all locks share.</summary>
    public void PlayLockedSound()
    {
        var sound = Proto.Exists(out var proto) ? proto.soundLocked.Get() : null;
        if (sound != null)
            PlayOnce(sound);
        else
            Game.World.HUD.PlayUISound(Game.World.HUD.m_Sounds.m_Locked);
    }

    protected void Play(AudioClipRef? sound)
    {
        if (sound?.IsValid() == true)
            PlayOnce(sound.Get());
    }

    /// <summary>The lock gives way to blows.</summary>
    protected void Crack()
    {
        Game.World.gameEvents.OnLockInteract(this, GameEvents.LockInteractEventType.LockCrack);
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Character.results.AddData(CharacterResults.Data.Unlock, 1);
    }

    void PlayOnce(AudioClip? sound)
    {
        if (sound != null && SceneObject.Get<AudioSource>().Exists(out var source))
            source.PlayOnce(sound);
    }
}
