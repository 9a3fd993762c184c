namespace Zelk;

/// <summary>One change of a quantity, as prototypes list them.</summary>
public partial class Modifier
{
    ModifyType _type;
    int _value = 1;

    public Modifier()
    {
    }

    public Modifier(ModifyType type, int value) => (_type, _value) = (type, value);

    public ModifyType Type => _type;

    public int Value => _value;
}
