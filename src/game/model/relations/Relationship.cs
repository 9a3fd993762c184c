using JSon;

namespace Zelk;

/// <summary>
/// What the factions think of each other; 0 and less is war. Factions are numbered as their names are first met,
/// which is why saves hold the names.
/// </summary>
public sealed partial class Relationship
{
    public const int PlayerFractionIdx = 0;

    const string _playerFraction = "player";

    static int numberings;

    readonly List<string> _fractions = [_playerFraction];
    readonly Dictionary<int, FractionRelationData> _relationMap = [];

    /// <summary>Changes whenever the factions are numbered anew, and so tells whether a number that was kept still counts.</summary>
    public int Numbering { get; private set; } = ++numberings;

    /// <summary>The key of a pair, whichever is named first.</summary>
    public static int FractionsHash(int a, int b)
    {
        var sum = a + b;
        return Math.Max(a, b) + (sum * (sum + 1) / 2);
    }

    /// <summary>A name not met before gets the next number; no name has none (-1).</summary>
    public int GetFractionIndex(string? fraction)
    {
        if (string.IsNullOrEmpty(fraction))
            return -1;
        var index = _fractions.IndexOf(fraction);
        if (index >= 0)
            return index;
        _fractions.Add(fraction);
        return _fractions.Count - 1;
    }

    public void Set(int fr1, int fr2, int relation)
    {
        if (fr1 != -1 && fr2 != -1)
            _relationMap[FractionsHash(fr1, fr2)] = new FractionRelationData(relation, fr1, fr2);
    }

    public void Set(string fr1, string fr2, int relation)
    {
        if (!string.IsNullOrEmpty(fr1) && !string.IsNullOrEmpty(fr2))
            Set(GetFractionIndex(fr1), GetFractionIndex(fr2), relation);
    }

    public void Set(CharacterComponent cc1, CharacterComponent cc2, int relation) =>
        Set(cc1.Character.FractionIdx, cc2.Character.FractionIdx, relation);

    public int Get(int fr1, int fr2) =>
        fr1 != -1 && fr2 != -1 && _relationMap.TryGetValue(FractionsHash(fr1, fr2), out var data)
            ? data.relation
            : RelationshipSettings.DefaultRelation;

    public int Get(string fr1, string fr2) =>
        string.IsNullOrEmpty(fr1) || string.IsNullOrEmpty(fr2)
            ? RelationshipSettings.DefaultRelation
            : Get(GetFractionIndex(fr1), GetFractionIndex(fr2));

    /// <summary>Back to the relations that the game begins with.</summary>
    public void Reset()
    {
        Forget();
        var settings = RelationshipSettings.Instance;
        if (settings == null)
        {
            Log.Error($"The relations of the factions ('{RelationshipSettings.SettingsAssetName}') are missing; everybody is friendly.");
            return;
        }
        foreach (var key in settings.Relations)
            Set(key._fractionA, key._fractionB, key._relation);
    }

    public void Serialize(JNode node)
    {
        var pairs = new JArray();
        foreach (var data in _relationMap.Values)
        {
            var pair = new JObject();
            pair["fractionA"] = _fractions[data.fractionA];
            pair["fractionB"] = _fractions[data.fractionB];
            pair["value"] = new JData(data.relation);
            pairs.Add(pair);
        }
        node["relationMap"] = pairs;
    }

    /// <summary>Lays the saved relations over the present ones.</summary>
    public void Deserialize(JNode? node)
    {
        if (node == null || node["relationMap"] is not JArray pairs)
            return;
        foreach (var pair in pairs)
            Set(pair["fractionA"].AsString, pair["fractionB"].AsString, pair.IntOr("value", 0));
    }

    void Forget()
    {
        _fractions.Clear();
        _fractions.Add(_playerFraction);
        _relationMap.Clear();
        Numbering = ++numberings;
    }

    public readonly record struct FractionRelationData(int relation, int fractionA, int fractionB);
}
