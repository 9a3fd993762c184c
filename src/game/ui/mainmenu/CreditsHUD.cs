/*
 * Rolls the credits upwards in an endless loop while the main menu is hidden. OnEnable clears the
 * old lines and joins logos, header and names into one list; OnStep lifts the view and adds the
 * next line whenever there is room for it. Lines hang below each other inside the view, so only
 * the view has to move.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Who made all this, line by line, over and over.</summary>
public sealed class CreditsHUD : Component
{
    const string GameLogo = "#ZELKLOGO";
    const string BackersLogo = "#VELMORALOGO";

    /// <summary>Units per second.</summary>
    const float Speed = 30;

    const float LineHeight = 28;
    const float OutOfSight = 1500;

    /// <summary>Hidden meanwhile.</summary>
    SceneObject? _mainMenu;

    RectNode _view = null!;
    Template _item = null!;
    Template _itemZelkLogo = null!;
    Template _itemVelmoraLogo = null!;
    TextAsset _source = null!;
    TextAsset _headerRU = null!;
    TextAsset _headerEN = null!;

    /// <summary>Where the next line goes.</summary>
    float nextStep;

    [NonSerialized]
    float firstStep;

    [NonSerialized]
    List<string> _data = [];

    [NonSerialized]
    int dataIndex;

    public void SetMainMenu(SceneObject menu) => _mainMenu = menu;

    /// <summary>
    /// Keeps the starting place, because nextStep moves down with each line and has to be put back
    /// when the screen is opened again.
    /// </summary>
    protected override void OnCreate() => firstStep = nextStep;

    protected override void OnEnable()
    {
        if (_mainMenu != null)
            _mainMenu.SetActive(false);
        // Whoever comes back reads from the beginning.
        foreach (var line in _view.SceneObject.Children.ToArray())
            line.Destroy();
        _view.AnchoredPosition = Vector2.Zero;
        (dataIndex, nextStep) = (0, firstStep);
        var header = Localization.Language == "ru" ? _headerRU : _headerEN;
        // Empty lines in the texts stay in the list and become gaps. The two logos keep it from
        // ever being empty, which the index in OnStep relies on.
        _data = [GameLogo, .. header.Text.Split('\n'), BackersLogo, .. _source.Text.Split('\n')];
    }

    protected override void OnDisable()
    {
        if (_mainMenu != null)
            _mainMenu.SetActive(true);
    }

    protected override void OnStep()
    {
        _view.AnchoredPosition += new Vector2(0, Time.Delta * Speed);
        if (dataIndex >= _data.Count)
            dataIndex = 0;
        // With nextStep at -280 a line is added once the view has risen above 280. The next is due
        // 28 units later, after nearly a second.
        if (_view.AnchoredPosition.Y > -nextStep)
            AddLine(_data[dataIndex++]);
    }

    void AddLine(string text)
    {
        var line = (text switch
        {
            GameLogo => _itemZelkLogo,
            BackersLogo => _itemVelmoraLogo,
            _ => _item,
        }).Instantiate(_view.SceneObject);
        if (text is not (GameLogo or BackersLogo) && line.GetInChildren<Label>().Exists(out var label))
            label.Text = text;
        RectNode.Of(line)!.AnchoredPosition = new Vector2(0, nextStep);
        nextStep -= LineHeight;
        // Nobody scrolls back, and a screen may stay open all night.
        if (_view.SceneObject.Children[0] is var oldest && RectNode.Of(oldest).Exists(out var gone)
            && gone.AnchoredPosition.Y + _view.AnchoredPosition.Y > OutOfSight)
            oldest.Destroy();
    }
}
