/*
 * Turns a remembered text and a written value into whole numbers when the step starts, and the
 * answer picks the branch: next step 0 for yes, 1 for no.
 */
namespace Zelk;

/// <summary>Compares a number that a thing or a person remembers with another. What is no number counts as 0.</summary>
public sealed class CompareKeyValueNode : FindObjectNode
{
    string key = "";
    string value = "";
    Opp opp;

    public enum Opp
    {
        Equal,
        Less,
        LessEqual,
        Greater,
        GreaterEqual,
        NotEqual,
    }

    public override void Start()
    {
        var target = GetObject();
        var left = Number(EntityOf(target)?.GetValue(key) ?? "");
        // Tokens are filled from the target, not the owner. "2.5" is no whole number and becomes
        // 0, so it equals what a target without an entity gives.
        var right = Number(GameUtils.ParseValue(ComponentOf(target), value));
        Done(opp switch
        {
            Opp.Equal => left == right,
            Opp.Less => left < right,
            Opp.LessEqual => left <= right,
            Opp.Greater => left > right,
            Opp.GreaterEqual => left >= right,
            Opp.NotEqual => left != right,
            _ => false,
        });
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("key", ref key);
        keys.Text("value", ref value);
        keys.Choice("opp", ref opp);
    }
}
