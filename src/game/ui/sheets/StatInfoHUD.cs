using System.Numerics;

namespace Zelk;

/// <summary>The one panel that explains whatever the pointer rests on.</summary>
public sealed class StatInfoHUD : Component
{
    /// <summary>Units between a row and the plate.</summary>
    const float Gap = 10;

    /// <summary>Half the width of what is explained from its middle.</summary>
    const float Least = 28;

    Label _text = null!;

    /// <summary>What is seen. It stands beside the row, on the side that has room.</summary>
    RectNode? _plate;

    /// <summary>While one of these is seen, the plate fills its width instead: beside a row it would cover what else can be chosen.</summary>
    RectNode[] _places = [];

    [NonSerialized]
    float width;

    [NonSerialized]
    Vector3 _position;

    [NonSerialized]
    Vector2 _offset;

    [NonSerialized]
    SceneObject? about;

    /// <param name="pos">Where the row is on the screen.</param>
    /// <param name="offset">From there to its upper left corner, in the units of the interface.</param>
    /// <param name="value">A closing line that stands out; may be empty.</param>
    public void Show(Vector3 pos, Vector2 offset, string text, string value)
    {
        _text.Text = value.Length == 0 ? text : $"{text}\n\n<b>{value}</b>";
        (_position, _offset) = (pos, offset);
        SceneObject.SetActive(true);
        PlacePlate();
    }

    /// <summary>Explains a row from beside it.</summary>
    /// <param name="last">What else has to stay in sight, farther right in the same row.</param>
    public void ShowAt(SceneObject row, string text, string value = "", RectNode? last = null)
    {
        // The panel keeps its place until it is closed, and would explain the next row from beside the last one.
        if (!ReferenceEquals(about, row))
            Hide();
        about = row;
        var (middle, half) = (row.Position, Vector2.Zero);
        if (RectNode.Of(row).Exists(out var rect))
        {
            (middle, half) = (row.ToWorld(new Vector3((rect.LocalMin + rect.LocalMax) / 2, 0)), rect.Size / 2);
            if (last != null)
            {
                var more = (last.SceneObject.ToWorld(new Vector3(last.LocalMax, 0)).X - row.ToWorld(new Vector3(rect.LocalMax, 0)).X) / 2;
                (middle.X, half.X) = (middle.X + more, half.X + (more / Scale));
            }
        }
        Show(middle, half with { X = -half.X }, text, value);
    }

    /// <summary>The row needs no explanation any more. Another one may have taken over the panel by now.</summary>
    public void HideAt(SceneObject row)
    {
        if (ReferenceEquals(about, row))
            Hide();
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnCreate() => width = _plate == null ? 0 : _plate.Size.X;

    protected override void OnEnable() => SceneObject.Position = _position + new Vector3(_offset * Scale, 0);

    protected override void OnDisable() => Hide();

    float Scale => Canvas.Of(SceneObject).Exists(out var canvas) ? canvas.Scale : 1;

    void PlacePlate()
    {
        if (_plate == null)
            return;
        var place = Array.Find(_places, static x => x.SceneObject.ActiveInHierarchy);
        _plate.Size = _plate.Size with { X = place == null ? width : place.Size.X };
        _plate.RebuildLayout();
        if (place != null)
        {
            _plate.SceneObject.Position = place.SceneObject.ToWorld(new Vector3(place.LocalMin.X, place.LocalMax.Y, 0));
            return;
        }
        var (corner, size) = (SceneObject.Position / Scale, _plate.Size);
        var right = Gap + MathF.Max(2 * MathF.Abs(_offset.X), Least);
        var fits = corner.X + right + size.X + Gap <= Screen.Width / Scale;
        var below = MathF.Max(0, size.Y + Gap - corner.Y);
        _plate.AnchoredPosition = new Vector2(fits ? right : -Gap - size.X - (_offset.X == 0 ? Least : 0), below);
    }
}
