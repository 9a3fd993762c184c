/*
 * The slider drives Sound.Volume directly; Save hands over the volume in force, and Load leaves
 * restoring to GameSettings.
 */
namespace Zelk;

public sealed class SettingSoundMasterVolume : SettingRange
{
    protected override float Value
    {
        get => Sound.Volume;
        set => Sound.Volume = value;
    }

    public override void Save() => GameSettings.SetMasterVolume(Sound.Volume);

    public override void Load() => GameSettings.LoadPrefsMasterVolume();
}
