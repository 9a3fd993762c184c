namespace Zelk;

/// <summary>Says which version of the game this is.</summary>
public sealed class VersionText : Component
{
    Label _text = null!;

    protected override void OnStart() => _text.Text = "v" + Application.Version;
}
