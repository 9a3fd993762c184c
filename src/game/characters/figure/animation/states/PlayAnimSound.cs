/*
 * Adds a sound source to the animator's object on entry, stops it on exit and destroys it a second
 * later. _audio holds the source only between the two, so a new entry gets its own while an old
 * one still waits.
 */
namespace Zelk;

/// <summary>Plays a sound for as long as the state lasts.</summary>
public sealed class PlayAnimSound : StateBehaviour
{
    public AudioClip? audioClip;
    public bool loop;
    public bool in3D;
    public float volume = 1;

    [NonSerialized]
    AudioSource? _audio;

    protected override void OnEnter(Animator animator, int layer)
    {
        _audio = animator.SceneObject.Add<AudioSource>();
        (_audio.Clip, _audio.Loop, _audio.Volume, _audio.SpatialBlend) = (audioClip, loop, volume, in3D ? 1 : 0);
        _audio.Play();
    }

    protected override void OnExit(Animator animator, int layer)
    {
        if (_audio != null)
        {
            _audio.Stop();
            // The source goes along as an argument, since _audio is emptied at once.
            _audio.StartRoutine(FadeAway(_audio));
        }
        _audio = null;
    }

    static IEnumerator<Wait> FadeAway(AudioSource source)
    {
        yield return Wait.Seconds(1);
        source.Destroy();
    }
}
