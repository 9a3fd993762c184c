using System.Numerics;

namespace Zelk;

/// <summary>A sound whenever one of the particles beside it hits something. No level has one yet: it waits for authors.</summary>
public sealed class ParticleCollisionSound : Component
{
    AudioClip[] m_Sounds = [];

    [NonSerialized]
    AudioSource? m_AudioSource;

    protected override void OnStart()
    {
        m_AudioSource = Get<AudioSource>();
        if (Get<Particles>().Exists(out var particles))
            particles.Hit += Play;
    }

    protected override void OnDestroy()
    {
        if (Get<Particles>().Exists(out var particles))
            particles.Hit -= Play;
    }

    void Play(Vector3 place)
    {
        if (m_AudioSource != null && m_AudioSource.Enabled && m_Sounds.Length > 0)
            m_AudioSource.PlayOnce(m_Sounds[Rand.ForShow.Range(0, m_Sounds.Length)]);
    }
}
