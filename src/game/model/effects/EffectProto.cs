namespace Zelk;

/// <summary>What a drug, a meal, a poison or a script does to a character, and when.</summary>
public sealed class EffectProto : DataAsset
{
    public const string Folder = "Entities/Effect/";

    public SpriteRef Icon = new();

    /// <summary>Percent; 0 and less mean always.</summary>
    public int _chance = -1;
    public GenderRestriction _genderRestriction;
    public AddictionEffect _addiction;
    EffectModifier[] _modifiers = [];

    /// <summary>Without the entries that an author left empty.</summary>
    [NonSerialized]
    EffectModifier[] modifiers = [];

    EffectApplyer[] _applyers = [];

    public enum GenderRestriction
    {
        Unisex,
        ForMale,
        ForFemale,
    }

    /// <summary>What a dose may make addicted to.</summary>
    public enum AddictionEffect
    {
        None,
        Alcoholic,
        Drug,
    }

    public EffectModifier[] Modifiers => modifiers;

    public EffectApplyer[] Applyers => _applyers;

    /// <summary>Milliseconds of world time until all is over.</summary>
    public long Duration
    {
        get
        {
            var longest = 0L;
            foreach (var modifier in modifiers)
                longest = Math.Max(longest, modifier.Delay + modifier.Duration);
            foreach (var applyer in _applyers)
                longest = Math.Max(longest, applyer.Delay);
            return longest;
        }
    }

    protected override void OnLoaded() => modifiers = Array.FindAll(_modifiers, static x => x is not null);

    protected override IEnumerable<string> FindFaults()
    {
        for (var i = 0; i < _modifiers.Length; i++)
            if (_modifiers[i] is null)
                yield return $"modifiers[{i}] is empty";
            else if (_modifiers[i].Duration <= 0)
                yield return $"modifiers[{i}] never acts without a duration";
        for (var i = 0; i < _applyers.Length; i++)
            if (_applyers[i].Value.Length < _applyers[i].LeastValues)
                yield return $"applyers[{i}] needs {_applyers[i].LeastValues} values for {_applyers[i].ValueType}";
    }
}

public sealed class EffectProtoRef : RefResource<EffectProto>;
