using static Zelk.Modifier;

namespace Zelk;

/// <summary>
/// Collects what changes one character, amount by amount, and keeps the sums.
/// It is emptied and filled again on every step of the world clock, so its lists are kept.
/// </summary>
public sealed class Modifiers
{
    public const int ModifierTypesCount = (int)ModifyType.MAX;

    readonly List<int>[] _rawModifiers = new List<int>[ModifierTypesCount];
    readonly int[] _calculatedModifiers = new int[ModifierTypesCount];

    public Modifiers()
    {
        for (var i = 0; i < _rawModifiers.Length; i++)
            _rawModifiers[i] = [];
    }

    /// <summary>The sum for a quantity; 0 for a number that names none. Setting it replaces all amounts by one.</summary>
    public int this[int index]
    {
        get => (uint)index < ModifierTypesCount ? _calculatedModifiers[index] : 0;
        set
        {
            var amounts = _rawModifiers[index];
            amounts.Clear();
            amounts.Add(value);
            _calculatedModifiers[index] = value;
        }
    }

    public int this[ModifyType modType]
    {
        get => this[(int)modType];
        set => this[(int)modType] = value;
    }

    public void Add(ModifyType modType, int mod)
    {
        _rawModifiers[(int)modType].Add(mod);
        _calculatedModifiers[(int)modType] += mod;
    }

    public void Add(Modifier modifier) => Add(modifier.Type, modifier.Value);

    public void AddRange(List<Modifier> modifiers)
    {
        foreach (var modifier in modifiers)
            Add(modifier);
    }

    /// <summary>Takes the place of the first weaker amount; an equal or stronger one it joins.</summary>
    public void ReplaceFirstLesserOrAdd(ModifyType modType, int val)
    {
        var amounts = _rawModifiers[(int)modType];
        for (var i = 0; i < amounts.Count; i++)
        {
            if (amounts[i] >= val)
                continue;
            _calculatedModifiers[(int)modType] -= amounts[i];
            amounts.RemoveAt(i);
            break;
        }
        Add(modType, val);
    }

    public void ReplaceFirstLesserOrAdd(Modifier modifier) => ReplaceFirstLesserOrAdd(modifier.Type, modifier.Value);

    public void Clear()
    {
        foreach (var amounts in _rawModifiers)
            amounts.Clear();
        Array.Clear(_calculatedModifiers);
    }
}
