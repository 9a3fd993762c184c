namespace Zelk.Engine;

/// <summary>A typed record of authored data in a file of its own; its name is its identity in saves.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>A separate object with the same data, under the same or a new name.</summary>
    public DataAsset Copy(string? name = null)
    {
        OnStoring();
        var copy = (DataAsset)Activator.CreateInstance(GetType(), nonPublic: true)!;
        var copier = new Copier();
        copier.Pair(this, copy);
        copier.CopyFields(this, copy);
        copy.Name = name ?? Name;
        copy.OnLoaded();
        return copy;
    }

    /// <summary>After the fields were read or copied.</summary>
    protected internal virtual void OnLoaded()
    {
    }

    /// <summary>What is wrong between fields that are each well by themselves; asked after loading a file.</summary>
    protected internal virtual IEnumerable<string> FindFaults() => [];

    /// <summary>Before the fields are copied: bring them up to date.</summary>
    protected internal virtual void OnStoring()
    {
    }
}
