/*
 * Saves and restores the ragdoll, the blood flag and the mask of lost parts. Values at their
 * defaults are not written, so the defaults for reading, true and 0, must match the tests for
 * writing.
 */
using JSon;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Only what differs from a sound body that stands.</summary>
    public override void OnSerialize(JNode node)
    {
        _ragdoll?.Serialize(node);
        if (!_bloodValue)
            node["bloodValue"].AsBool = false;
        if (_gorePartMask != 0)
            node["gorePartMask"].AsInt = _gorePartMask;
    }

    public override void OnDeserialized(JNode node)
    {
        if (node["ragdollStateV2"] != null)
        {
            _ragdoll = new CharacterRagdoll(this);
            _ragdoll.Deserialized(node);
        }
        _bloodValue = node.BoolOr("bloodValue", true);
        _gorePartMask = node.IntOr("gorePartMask", 0);
    }
}
