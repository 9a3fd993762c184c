using AudioSourceType = Zelk.CharacterComponent.AudioSourceType;

namespace Zelk;

/// <summary>How the sounds of a body carry: a pattern for each kind.</summary>
public sealed class AudioSourceSettings : DataAsset
{
    /// <summary>Templates with an audio source each.</summary>
    public Template? Character;

    public Template? CharacterLoop;

    public Template? Weapon;

    /// <summary>How far the pitch strays.</summary>
    public float PitchRandomizer = 0.3f;

    public Template? Of(AudioSourceType type) => type switch
    {
        AudioSourceType.CharacterLoop => CharacterLoop,
        AudioSourceType.Weapon => Weapon,
        _ => Character,
    };
}

public sealed class AudioSourceSettingsRef : RefResource<AudioSourceSettings>;
