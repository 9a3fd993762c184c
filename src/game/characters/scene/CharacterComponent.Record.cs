using JSon;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Only what differs from an unhurt body.</summary>
    public override void OnSerialize(JNode node)
    {
        if (!_bloodValue)
            node["bloodValue"].AsBool = false;
        if (_gorePartMask != 0)
            node["gorePartMask"].AsInt = _gorePartMask;
    }

    public override void OnDeserialized(JNode node)
    {
        _bloodValue = node.BoolOr("bloodValue", true);
        _gorePartMask = node.IntOr("gorePartMask", 0);
    }
}
