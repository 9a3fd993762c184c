using JSon;

namespace Zelk;

/// <summary>Something with a lock that can also be broken open.</summary>
public class Locker : Entity
{
    /// <summary>0 is open to everybody; the higher, the harder to pick.</summary>
    public int lockLevel;

    /// <summary>Who would mind its being emptied.</summary>
    public string fraction = "";

    /// <summary>Suffered so far.</summary>
    public int damage;

    /// <summary>The code that opens it; 0 for none.</summary>
    public int pinCode;

    public LockType lockType;

    public enum LockType
    {
        Mechanical,
        Electronic,
    }

    public new LockerProto? Prototype
    {
        get => mProto as LockerProto;
        set => mProto = value;
    }

    public override void Serialize(JNode node)
    {
        node["lockLevel"].AsInt = lockLevel;
        node["lockType"] = lockType.ToString();
        node["pin"].AsInt = pinCode;
        if (damage != 0)
            node["damage"].AsInt = damage;
        if (fraction.Length > 0)
            node["fraction"] = fraction;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        node.Read("lockLevel", ref lockLevel);
        node.Read("pin", ref pinCode);
        node.Read("damage", ref damage);
        if (node["fraction"] != null)
            fraction = node["fraction"].AsString;
        if (node["lockType"] != null)
            ReadLockType(node["lockType"].AsString);
        base.Deserialize(node);
    }

    void ReadLockType(string name)
    {
        if (Enum.TryParse<LockType>(name, out var found) && Enum.IsDefined(found))
            lockType = found;
        else
            Log.Error($"There is no lock type '{name}'.");
    }
}
