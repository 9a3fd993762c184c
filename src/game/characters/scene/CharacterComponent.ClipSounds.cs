/*
 * Turns the sound moments of clips into sounds of the creature and its weapon. Named sounds are
 * looked up by FindAnimSounds, steps are chosen by gait and ground, and looped sounds use their
 * own audio source so they can be stopped alone.
 */
using static Zelk.CreatureProto;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float StepVolume = 0.3f;

    /// <summary>A sound that clips know by a name.</summary>
    public void OnAnimPlaySound(string sound) => PlayRandomSound(FindAnimSounds(sound), 1, AudioSourceType.Character);

    public void PlayAnimSound(string name, bool loop) =>
        PlayRandomSound(FindAnimSounds(name), 1, loop ? AudioSourceType.CharacterLoop : AudioSourceType.Character);

    public void StopLoopSound()
    {
        if (_audioSource[(int)AudioSourceType.CharacterLoop] is var source && source != null)
            source.Stop();
    }

    /// <summary>A foot touches the ground. Blends of walking and running tell both kinds of steps; one is heard.</summary>
    public void OnAnimStep(AimStepMode mode)
    {
        var body = Character.creatureProto;
        if (body == null)
            return;
        // The wanted speed decides the gait, not the eased one, so steps change over as soon as
        // the order does.
        var runs = _moveSpeedDesired > body.MoveSpeedWalk;
        // A creature without step sounds leaves here, which also keeps the fallback to the first
        // entry below within range.
        if ((mode == AimStepMode.Run && !runs) || (mode == AimStepMode.Walk && runs) || body.Sounds.Steps.Length == 0)
            return;
        // The character's own ground goes before that of the world, unless it is Default.
        var ground = _groundType != SoundsData.GroundType.Default ? _groundType : Game.World.GroundType;
        var steps = Array.Find(body.Sounds.Steps, x => x.Ground == ground);
        PlayRandomSound(steps is { Sounds.Length: > 0 } ? steps.Sounds : body.Sounds.Steps[0].Sounds, StepVolume, AudioSourceType.Character);
    }

    public void OnAnimReload()
    {
        if (Character.WeaponProto is var weapon && weapon != null)
            PlayRandomSound(weapon.Reload.Sounds, 1, AudioSourceType.Character);
    }

    AudioClipRef[]? FindAnimSounds(string name) =>
        Character.creatureProto is var body && body != null ? Array.Find(body.AnimSounds, x => x.key == name)?.Sounds : null;
}
