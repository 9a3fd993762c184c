namespace Zelk;

/// <summary>How the sounds of a body carry: a pattern for each kind.</summary>
public sealed class AudioSourceSettings : DataAsset
{
    /// <summary>Templates with an audio source each.</summary>
    public Template? Character;

    public Template? CharacterLoop;

    public Template? Weapon;

    /// <summary>How far the pitch strays.</summary>
    public float PitchRandomizer;
}
