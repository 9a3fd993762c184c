namespace Zelk.Engine;

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>Whether a click may switch the last one off.</summary>
    public bool AllowAllOff { get; set; }

    /// <summary>Those that are on, the oldest first.</summary>
    public List<Toggle> GetOn() => members.FindAll(x => x.IsOn);

    public void SetAllOff(bool silently = false)
    {
        foreach (var toggle in members.ToArray())
            toggle.Set(false, silently);
    }

    /// <summary>False for one that is a member already.</summary>
    internal bool Join(Toggle toggle)
    {
        if (members.Contains(toggle))
            return false;
        var at = members.Count;
        while (at > 0 && members[at - 1].Id > toggle.Id)
            at--;
        members.Insert(at, toggle);
        return true;
    }

    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal void SwitchedOn(Toggle toggle, bool silently)
    {
        foreach (var other in members.ToArray())
            if (!ReferenceEquals(other, toggle))
                other.Set(false, silently);
    }
}
