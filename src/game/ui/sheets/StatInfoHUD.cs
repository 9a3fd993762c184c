using System.Numerics;

namespace Zelk;

/// <summary>The one panel that explains whatever the pointer rests on.</summary>
public sealed class StatInfoHUD : Component
{
    Label _text = null!;

    [NonSerialized]
    Vector3 _position;

    [NonSerialized]
    Vector2 _offset;

    /// <param name="value">A closing line that stands out; may be empty.</param>
    public void Show(Vector3 pos, Vector2 offset, string text, string value)
    {
        _text.Text = value.Length == 0 ? text : $"{text}\n\n<b>{value}</b>";
        (_position, _offset) = (pos, offset);
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnEnable() => SceneObject.Position = _position + new Vector3(_offset, 0);

    protected override void OnDisable() => Hide();
}
