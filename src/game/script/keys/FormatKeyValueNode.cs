using System.Globalization;

namespace Zelk;

/// <summary>Puts a remembered text into a pattern: {0} is the key's name, {1} what it holds.</summary>
public sealed class FormatKeyValueNode : StateNode
{
    string key = "";
    string value = "";

    public override void Start()
    {
        try
        {
            Owner?.AddKeyValue(key, string.Format(CultureInfo.InvariantCulture, value, key, Owner.GetValue(key), value));
        }
        catch (FormatException e)
        {
            Log.Error($"'{value}' is no pattern: {Place}: {e.Message}");
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
    }
}
