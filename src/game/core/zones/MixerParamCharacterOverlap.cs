namespace Zelk;

/// <summary>Holds a level of the sound mixer while the player is inside: walls keep the weather out.</summary>
public sealed class MixerParamCharacterOverlap : CharactersZone
{
    public string parameter = "InDoor";

    /// <summary>Decibels.</summary>
    public float value = 10;

    protected override void OnCharacterEnter(CharacterComponent cc)
    {
        if (cc == Game.World.PlayerCharacter && Game.World.HUD.AudioMixer.Exists(out var mixer))
            mixer.Set(parameter, value);
    }

    protected override void OnCharacterExit(CharacterComponent cc)
    {
        if (cc == Game.World.PlayerCharacter && Game.World.HUD.AudioMixer.Exists(out var mixer))
            mixer.Clear(parameter);
    }
}
