namespace Zelk;

/// <summary>Stands for a kind of shadows that no machine draws any more.</summary>
public sealed class SettingNVSPH : SettingControl
{
}
