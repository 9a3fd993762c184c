namespace Zelk;

/// <summary>Changes how everything sounds while the state plays.</summary>
public sealed class AudioMixerInOut : StateBehaviour
{
    public Transition In;
    public Transition Out;

    public struct Transition
    {
        /// <summary>A snapshot of the mixer.</summary>
        public string name;

        public float time;
    }

    protected override void OnEnter(Animator animator, int layer) => Go(In);

    protected override void OnExit(Animator animator, int layer) => Go(Out);

    static void Go(Transition to)
    {
        if (Sound.Mixer != null && !string.IsNullOrEmpty(to.name))
            Sound.Mixer.FadeTo(to.name, to.time);
    }
}
