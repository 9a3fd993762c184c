/*
 * Reads the owner's number, combines it with the written one and stores the result as text under
 * the same key.
 */
namespace Zelk;

/// <summary>Calculates with a number that the owner remembers. Through 0 it divides to 0.</summary>
public sealed class MathKeyValueNode : StateNode
{
    string key = "";
    string value = "";
    Opp opp;

    public enum Opp
    {
        Add,
        Sub,
        Mul,
        Div,
    }

    public override void Start()
    {
        if (Owner is { } owner)
            owner.AddKeyValue(key, Plain(Calculate(Number(owner.GetValue(key)), Number(value))));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("key", ref key);
        keys.Text("value", ref value);
        keys.Choice("opp", ref opp);
    }

    /// <summary>
    /// Works in long, where two ints can't overflow, then keeps the low 32 bits: 2147483647 + 1
    /// gives -2147483648. Division drops the fraction, so -7 / 2 gives -3.
    /// </summary>
    int Calculate(long left, long right) => unchecked((int)(opp switch
    {
        Opp.Add => left + right,
        Opp.Sub => left - right,
        Opp.Mul => left * right,
        Opp.Div => right == 0 ? 0 : left / right,
        _ => left,
    }));
}
