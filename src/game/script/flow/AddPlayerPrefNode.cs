namespace Zelk;

/// <summary>Remembers something beyond this game, with the settings.</summary>
public sealed class AddPlayerPrefNode : StateNode
{
    string key = "";

    public override void Start() => Preferences.Set(key, 1);

    protected override void Keys(NodeKeys keys) => keys.Text("key", ref key);
}
