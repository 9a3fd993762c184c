namespace Zelk;

/// <summary>One of several, on the list beside it.</summary>
public abstract class SettingChoice : SettingControl, ILocalizedText
{
    protected DropDown List => Get<DropDown>()!;

    /// <summary>The place of what holds now; -1 when that is not offered.</summary>
    protected abstract int Chosen { get; set; }

    public override void Apply()
    {
        if (List.Value == Chosen)
            return;
        Chosen = List.Value;
        Dirty();
    }

    public void UpdateText()
    {
        List.Options = [.. Options()];
        List.RefreshCaption();
    }

    protected abstract IEnumerable<string> Options();

    /// <summary>The texts of several keys that begin alike.</summary>
    protected static IEnumerable<string> Localize(string group, params string[] keys) => keys.Select(x => Localization.Localize(group + x));

    protected override void OnCreate() => List.OnChanged.Add(_ => Apply(), this);

    protected override void OnEnable()
    {
        UpdateText();
        List.SetSilently(Chosen);
    }
}
