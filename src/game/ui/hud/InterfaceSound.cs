/*
 * Plays single clips through the audio source of the HUD, and music through the two sources that
 * Link hands over. PlayVisions and StopVisions switch a flag, which decides the track PlayBattle
 * picks and the mix that MixOutOfBattle returns to.
 */
namespace Zelk;

/// <summary>Plays what the interface sounds like, and the music of battles and of visions.</summary>
sealed class InterfaceSound(PlayerHUD hud)
{
    const float BattleMixSeconds = 0.3f;

    AudioSource? _battleMusic;
    AudioSource? _musicOverride;
    bool _hallucinating;

    public void Link(AudioSource? battleMusic, AudioSource? musicOverride) => (_battleMusic, _musicOverride) = (battleMusic, musicOverride);

    public void Play(AudioClip? clip)
    {
        if (clip != null && hud.m_AudioSource != null)
            hud.m_AudioSource.PlayOnce(clip);
    }

    public void PlayRandom(AudioClipRef[]? sounds)
    {
        // A null or empty list stays silent.
        if (sounds is { Length: > 0 })
            Play(sounds[Rand.ForShow.Range(0, sounds.Length)].Get());
    }

    public void PlayRandom(AudioClip[]? sounds)
    {
        if (sounds is { Length: > 0 })
            Play(sounds[Rand.ForShow.Range(0, sounds.Length)]);
    }

    /// <summary>Music that is on already plays on.</summary>
    public void PlayBattle()
    {
        if (_battleMusic == null)
            return;
        // The flag is read only on a call, so visions that begin during a battle change its track
        // at the next PlayBattle.
        var clip = (_hallucinating ? hud.m_Sounds.m_BattleMushrooms : hud.m_Sounds.m_Battle).Get();
        if (clip == null || _battleMusic.Clip == clip)
            return;
        _battleMusic.Clip = clip;
        _battleMusic.Play();
    }

    public void PlayVisions()
    {
        _hallucinating = true;
        if (_musicOverride != null)
        {
            _musicOverride.Clip = hud.m_Sounds.mushrooms.Get();
            _musicOverride.Play();
        }
        // Fades even without a source for the music, slowly over 10 seconds; StopVisions takes 1.
        FadeMix("InGameMushrooms", 10);
    }

    public void StopVisions()
    {
        _hallucinating = false;
        if (_musicOverride != null)
        {
            // The music ends at once, while the mix still fades.
            _musicOverride.Stop();
            _musicOverride.Clip = null;
        }
        FadeMix("InGame", 1);
    }

    public void MixToBattle() => FadeMix("InBattle", BattleMixSeconds);

    /// <summary>
    /// A battle that ends during visions goes back to their mix, not to the plain one.
    /// </summary>
    public void MixOutOfBattle() => FadeMix(_hallucinating ? "InGameMushrooms" : "InGame", BattleMixSeconds);

    void FadeMix(string snapshot, float seconds)
    {
        if (hud.AudioMixer.Exists(out var mixer))
            mixer.FadeTo(snapshot, seconds);
    }
}
