using System.Numerics;

namespace Zelk;

/// <summary>A bar that has a title in the room which its tabs leave.</summary>
public sealed class TeammateTabsHUD : TeammateTabsBaseHUD
{
    const float TEXT_OFFSET = 148;

    /// <summary>With more of them the title has no room.</summary>
    const int MostTeammates = 4;

    Template? _titlePanel;
    string _localizationString = "";

    [NonSerialized]
    string _title = "";

    [NonSerialized]
    Vector2 _sizeDelta;

    [NonSerialized]
    RectNode _titleRTransform = null!;

    public override void SetTitle(string title) => _title = title;

    /// <summary>The bar may be built several times while it is shown.</summary>
    protected override void OnDisable() => _title = "";

    protected override bool IsEnabled() => _titlePanel != null;

    protected override void OnEnabled(List<CharacterComponent> teammates)
    {
        var panel = _titlePanel!.Instantiate(SceneObject);
        _titleRTransform = panel.Get<RectNode>()!;
        _sizeDelta = _titleRTransform.SizeDelta;
        var text = panel.GetInChildren<Label>();
        if (text != null)
            text.Text = Localization.Localize(_title.Length > 0 ? _title : _localizationString);
        if (!HasTabs(teammates))
            return;
        Narrow(_teammateButtonSize + TEXT_OFFSET);
        if (text != null)
            text.Enabled = teammates.Count <= MostTeammates;
    }

    protected override void OnTeammate(CharacterComponent teammate) => Narrow(_teammateButtonSize);

    void Narrow(float by)
    {
        _sizeDelta.X -= by;
        _titleRTransform.SizeDelta = _sizeDelta;
    }
}
