using System.Numerics;
using JSon;

namespace Zelk;

/// <summary>
/// The record of a step while it is read or written. A missing key leaves the field as it was, unless a value is given
/// for that case.
/// </summary>
public readonly struct NodeKeys(JNode record, bool writes)
{
    public JNode Record => record;

    public bool Writes => writes;

    /// <summary>Most texts are left out when they are empty.</summary>
    public void Text(string key, ref string value, bool always = false)
    {
        if (!writes)
            value = record.StringOr(key, value);
        else if (always || value.Length > 0)
            record[key] = value;
    }

    public void Number(string key, ref int value, int? missing = null)
    {
        if (writes)
            record[key] = new JData(value);
        else
            value = record.IntOr(key, missing ?? value);
    }

    public void Number(string key, ref float value, float? missing = null)
    {
        if (writes)
            record[key] = new JData(value);
        else
            value = record[key].Exists(out var child) ? child.AsFloat : missing ?? value;
    }

    /// <summary>One with a usual value is left out while it has that.</summary>
    public void Flag(string key, ref bool value, bool? usual = null, bool? missing = null)
    {
        if (!writes)
            value = record.BoolOr(key, missing ?? value);
        else if (value != usual)
            record[key] = new JData(value);
    }

    /// <summary>Written by its name, read by name or number. One that has no usual value has to be there.</summary>
    public void Choice<T>(string key, ref T value, bool required = false) where T : struct, Enum
    {
        if (writes)
            record[key] = value.ToString();
        else if (record[key].Exists(out var child))
            value = Enum.TryParse<T>(child.AsString, out var choice)
                ? choice
                : throw new FormatException($"'{key}' can't be '{child.AsString}', only {string.Join(", ", Enum.GetNames<T>())}");
        else if (required)
            throw new FormatException($"needs '{key}', one of {string.Join(", ", Enum.GetNames<T>())}");
    }

    /// <summary>An asset, named as it is in the folder of its kind.</summary>
    public void Asset<T>(string key, string folder, ref T? asset) where T : EngineObject
    {
        if (!writes)
            asset = record[key].Exists(out var child) ? ResourceManager.Load<T>(folder + child.AsString, ResourceManager.EXT_ASSET) : asset;
        else if (asset != null)
            record[key] = asset.Name;
    }

    /// <summary>A thing with all that is saved of it.</summary>
    public void Thing<T>(string key, ref T? value) where T : Entity
    {
        if (!writes)
            value = record[key].Exists(out var child) ? Entity.Load(child, null) as T : value;
        else if (value is not null)
            record[key] = Entity.Save(value);
    }

    public void Vector(string key, ref Vector3 value, Vector3? missing = null)
    {
        if (writes)
            record[key] = Game.SerializeVector3(value);
        else
            value = record[key].Exists(out var child) ? Game.DeserializeVector3(child) : missing ?? value;
    }
}
