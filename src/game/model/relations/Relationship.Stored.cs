/*
 * Carries the relations through storage as a flat list of named pairs. OnBeforeSerialize fills the
 * list from the map, and OnAfterDeserialize builds the map and the numbering from it again.
 */
namespace Zelk;

public sealed partial class Relationship
{
    List<FractionRelationSerializedData> _serializedData = [];

    /// <summary>Before the driver's object is stored: pairs by name, since numbers do not last.</summary>
    public void OnBeforeSerialize() =>
        _serializedData = [.. _relationMap.Values.Select(x => new FractionRelationSerializedData
        {
            relation = x.relation,
            fractionA = _fractions[x.fractionA],
            fractionB = _fractions[x.fractionB],
        })];

    public void OnAfterDeserialize()
    {
        if (_serializedData.Count == 0)
            return;
        // The names get new numbers in the order of the list, with the player at 0 again.
        // Numbering changes too, which tells holders of old numbers to ask anew.
        Forget();
        foreach (var data in _serializedData)
            Set(data.fractionA, data.fractionB, data.relation);
        _serializedData.Clear();
    }

    public sealed class FractionRelationSerializedData
    {
        public int relation;
        public string fractionA = "";
        public string fractionB = "";
    }
}
