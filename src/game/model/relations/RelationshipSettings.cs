/*
 * Holds the authored relations between pairs of factions, whichever of the two is named first.
 * Relationship.Reset copies the list into a running game, while Get and Set work on the list
 * itself through Find, which relies on the equality of FractionRelationKey.
 */
namespace Zelk;

/// <summary>The relations that a new game begins with.</summary>
public sealed class RelationshipSettings : DataAsset
{
    /// <summary>
    /// Relationship.Get also answers this for a pair it does not know or a faction without a name.
    /// It is above 0, so strangers are not at war.
    /// </summary>
    public const int DefaultRelation = 100;
    public const string SettingsAssetName = "RelationshipEditorSettings";
    public const string SettingsPath = "Resources";

    List<FractionRelationKey> _relationMap = [];

    /// <summary>The authored relations; none when they are missing.</summary>
    public static RelationshipSettings? Instance => ResourceManager.Load<RelationshipSettings>(SettingsAssetName, ResourceManager.EXT_ASSET);

    public List<FractionRelationKey> Relations => _relationMap;

    public int Get(string fraction1, string fraction2) =>
        Find(fraction1, fraction2) is >= 0 and var at ? _relationMap[at]._relation : DefaultRelation;

    public void Set(string fraction1, string fraction2, int relation)
    {
        var key = new FractionRelationKey { _fractionA = fraction1, _fractionB = fraction2, _relation = relation };
        if (Find(fraction1, fraction2) is >= 0 and var at)
            _relationMap[at] = key;
        else
            _relationMap.Add(key);
    }

    /// <summary>
    /// Equality leaves _relation out, so a key with just the two names finds its entry; -1 when
    /// there is none.
    /// </summary>
    int Find(string a, string b) => _relationMap.IndexOf(new FractionRelationKey { _fractionA = a, _fractionB = b });

    /// <summary>A pair of factions, equal to the same pair the other way round.</summary>
    public sealed class FractionRelationKey : IEquatable<FractionRelationKey>
    {
        public string _fractionA = "";
        public string _fractionB = "";
        public int _relation;

        public bool Equals(FractionRelationKey? other) =>
            other is not null
            && ((_fractionA == other._fractionA && _fractionB == other._fractionB) || (_fractionA == other._fractionB && _fractionB == other._fractionA));

        public override bool Equals(object? obj) => Equals(obj as FractionRelationKey);

        /// <summary>
        /// XOR gives the same number either way round, as equal keys must have equal hashes.
        /// </summary>
        public override int GetHashCode() => _fractionA.GetHashCode() ^ _fractionB.GetHashCode();
    }
}
