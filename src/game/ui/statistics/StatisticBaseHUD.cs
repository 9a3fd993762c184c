namespace Zelk;

/// <summary>A list of figures, a line each, made anew whenever it is shown.</summary>
public abstract class StatisticBaseHUD : Component
{
    Template _template = null!;
    SceneObject _content = null!;

    public void Clear() => _content.DestroyChildren();

    public void AddElement(string text) => _template.Instantiate(_content).GetInChildren<Label>()!.Text = text;

    protected void AddElement(string key, object? value) => AddElement(Game.Format(Localization.Localize(key), value));
}
