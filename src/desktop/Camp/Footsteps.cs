using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Sounds for the steps that the clips mark.</summary>
sealed class Footsteps : Component
{
    const int Sounds = 4;

    AudioSource? feet;
    int last;

    protected override void OnCreate()
    {
        feet = SceneObject.Add<AudioSource>();
        (feet.SpatialBlend, feet.Volume, feet.MinDistance) = (1, 0.5f, 8);
    }

    /// <summary>Called by the clips whenever a foot comes down.</summary>
    public void Step(int strength)
    {
        // Never the same sound twice in a row.
        last = (last + Rand.Range(1, Sounds)) % Sounds;
        if (feet != null)
            feet.PlayOnce(App.Current.Assets.Load<AudioClip>($"Sounds/Steps/Dirt_{last + 1}"), strength == 2 ? 1 : 0.7f);
    }
}
