/*
 * Forwards playing and mixing to InterfaceSound, and looks up the sounds of buttons, lists,
 * sliders, toggles and scrollbars by index in m_Sounds. Callers thus need only the HUD for either.
 */
namespace Zelk;

// Doors to the sounds and the music of the interface, which its template chooses.
public sealed partial class PlayerHUD
{
    public Sounds m_Sounds = new();

    public AudioSource? m_AudioSource;

    AudioSource? _battleMusic;
    AudioSource? _musicOverride;

    public AudioMixer? AudioMixer => Sound.Mixer;

    /// <summary>
    /// Can only be assigned during construction; the play, music and mix methods below need it to
    /// be there.
    /// </summary>
    internal InterfaceSound InterfaceSound { get; }

    public void PlayUISound(AudioClip? clip) => InterfaceSound.Play(clip);

    public void PlayRandomUISound(AudioClipRef[]? sounds) => InterfaceSound.PlayRandom(sounds);

    public void PlayRandomUISound(AudioClip[]? sounds) => InterfaceSound.PlayRandom(sounds);

    /// <summary>
    /// An index below zero or past the end gives the type's default instead of an exception, and
    /// the same holds for the four lookups that follow.
    /// </summary>
    public ButtonSound GetButtonSound(int index) => m_Sounds.m_Buttons.ElementAtOrDefault(index);

    public DropListSound GetDropListSound(int index) => m_Sounds.droplists.ElementAtOrDefault(index);

    public SliderSound GetSliderSound(int index) => m_Sounds.sliders.ElementAtOrDefault(index);

    public ToggleSound GetToggleSound(int index) => m_Sounds.toggles.ElementAtOrDefault(index);

    public ScrollbarSound GetScrollbarSound(int index) => m_Sounds.scrollbars.ElementAtOrDefault(index);

    public void PlayBattleMusic() => InterfaceSound.PlayBattle();

    public void PlayMusicMushrooms() => InterfaceSound.PlayVisions();

    public void StopMusicMushrooms() => InterfaceSound.StopVisions();

    public void SoundMixToBattle() => InterfaceSound.MixToBattle();

    public void SoundMixOutBattle() => InterfaceSound.MixOutOfBattle();
}
