/*
 * Counts a random wait down while the audio source is silent, then plays a random clip and draws
 * the next wait. OnStart finds the source and draws the first wait; without a source or clips,
 * OnStep plays nothing.
 */
namespace Zelk;

/// <summary>Now and then one of its sounds: a bird, a creak, a far shot.</summary>
public sealed class AmbientSounds : Component
{
    AudioClip[] m_Sounds = [];

    /// <summary>Seconds between two sounds.</summary>
    float m_WaitTimeMin;
    float m_WaitTimeMax;

    bool playOnce;
    EventList _onPlay = new();

    [NonSerialized]
    AudioSource? m_AudioSource;

    [NonSerialized]
    float m_WaitTime;

    public void NextTime() => m_WaitTime = Rand.ForShow.Range(m_WaitTimeMin, m_WaitTimeMax);

    protected override void OnStart()
    {
        m_AudioSource = Get<AudioSource>();
        NextTime();
    }

    protected override void OnStep()
    {
        // The wait stands still while a clip plays, so it measures the silence between the end of
        // one sound and the start of the next.
        if (m_AudioSource == null || m_AudioSource.IsPlaying)
            return;
        m_WaitTime -= Time.Delta;
        if (m_WaitTime >= 0 || m_Sounds.Length == 0)
            return;
        NextTime();
        if (m_AudioSource.Enabled)
        {
            m_AudioSource.Clip = m_Sounds[Rand.ForShow.Range(0, m_Sounds.Length)];
            SoundEx.ResetSoundMixer(m_AudioSource);
            m_AudioSource.Play();
            _onPlay.Raise();
        }
        if (playOnce)
            Enabled = false;
    }
}
