/*
 * Plays interface sounds as one-shots on m_AudioSource, while battle music and the music of
 * visions have a source each. The flag _hallucinating ties them together: PlayMusicMushrooms and
 * StopMusicMushrooms set it, PlayBattleMusic picks its clip by it, and SoundMixOutBattle the mix
 * to return to. A missing source or mixer means silence, not an error.
 */
namespace Zelk;

/// <summary>Plays what the interface sounds like, and the music of battles and of visions.</summary>
public sealed partial class PlayerHUD
{
    const float BattleMixSeconds = 0.3f;

    public Sounds m_Sounds = new();

    public AudioSource? m_AudioSource;

    AudioSource? _battleMusic;
    AudioSource? _musicOverride;

    /// <summary>
    /// A change does not touch battle music that is already running; the next PlayBattleMusic reads
    /// it.
    /// </summary>
    [NonSerialized]
    bool _hallucinating;

    public AudioMixer? AudioMixer => Sound.Mixer;

    public void PlayUISound(AudioClip? clip)
    {
        if (clip != null && m_AudioSource != null)
            m_AudioSource.PlayOnce(clip);
    }

    public void PlayRandomUISound(AudioClipRef[]? sounds)
    {
        // The pattern turns away null and empty arrays before an index is drawn. With three sounds
        // the call is Range(0, 3), and the index must come out as 0, 1 or 2.
        if (sounds is { Length: > 0 })
            PlayUISound(sounds[Rand.Range(0, sounds.Length)].Get());
    }

    public void PlayRandomUISound(AudioClip[]? sounds)
    {
        if (sounds is { Length: > 0 })
            PlayUISound(sounds[Rand.Range(0, sounds.Length)]);
    }

    public ButtonSound GetButtonSound(int index) => m_Sounds.m_Buttons.ElementAtOrDefault(index);

    public DropListSound GetDropListSound(int index) => m_Sounds.droplists.ElementAtOrDefault(index);

    public SliderSound GetSliderSound(int index) => m_Sounds.sliders.ElementAtOrDefault(index);

    public ToggleSound GetToggleSound(int index) => m_Sounds.toggles.ElementAtOrDefault(index);

    public ScrollbarSound GetScrollbarSound(int index) => m_Sounds.scrollbars.ElementAtOrDefault(index);

    /// <summary>Music that is on already plays on.</summary>
    public void PlayBattleMusic()
    {
        if (_battleMusic == null)
            return;
        var clip = (_hallucinating ? m_Sounds.m_BattleMushrooms : m_Sounds.m_Battle).Get();
        // Without a clip the earlier music is left as it is. With the same clip set, returning
        // here keeps the track from starting over.
        if (clip == null || _battleMusic.Clip == clip)
            return;
        _battleMusic.Clip = clip;
        _battleMusic.Play();
    }

    public void PlayMusicMushrooms()
    {
        // Set before the source is checked, so the mix and the choice of battle music follow even
        // where there is no _musicOverride.
        _hallucinating = true;
        if (_musicOverride != null)
        {
            _musicOverride.Clip = m_Sounds.mushrooms.Get();
            _musicOverride.Play();
        }
        FadeMix("InGameMushrooms", 10);
    }

    public void StopMusicMushrooms()
    {
        _hallucinating = false;
        if (_musicOverride != null)
        {
            _musicOverride.Stop();
            _musicOverride.Clip = null;
        }
        // Visions fade in over 10 seconds but give way to the normal mix within 1.
        FadeMix("InGame", 1);
    }

    public void SoundMixToBattle() => FadeMix("InBattle", BattleMixSeconds);

    /// <summary>
    /// A battle may end while visions last, and then their mix has to come back instead of the
    /// normal one.
    /// </summary>
    public void SoundMixOutBattle() => FadeMix(_hallucinating ? "InGameMushrooms" : "InGame", BattleMixSeconds);

    void FadeMix(string snapshot, float seconds)
    {
        if (AudioMixer is var mixer && mixer != null)
            mixer.FadeTo(snapshot, seconds);
    }
}
