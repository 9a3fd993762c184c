/*
 * Gives a slot of the tree its place, its line to the parent, its colours and a button that can or
 * can't be pressed. Init calls Connect once and then Invalidate, which OnStep repeats to follow
 * changes in the learner's perks.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class SpecHUD
{
    /// <summary>Units between two places of the tree.</summary>
    const float SlotSize = 100;

    static readonly Color colorOpen = new(0.5f, 0.5f, 0.5f);
    static readonly Color colorActive = Color.Hex("#7fb45a");
    static readonly Color colorBlock = Color.Black;
    static readonly Color colorDisable = Color.White;
    static readonly Color colorEnable = new(1, 1, 1, 0.01f);

    Picture _image = null!;
    Graphic _blocker = null!;

    // The line to what has to be learned first.
    RectNode _line = null!;
    Graphic _lineImage = null!;
    Graphic _lineDot = null!;

    [NonSerialized]
    (bool Active, bool ActiveParent, bool Aware)? seen;

    public static Vector3 GetSlotPosition(SpecTreeView.SpecItem? item) => item is null ? Vector3.Zero : new Vector3(item.x * SlotSize, item.y * SlotSize, 0);

    public void Invalidate()
    {
        _active = learner.HasPerk(_perkType);
        // Without a parent _activeParent keeps its first value, true, so a root is open from the
        // start.
        if (_parentPerkType != CharacterStats.Perk.None)
            _activeParent = learner.HasPerk(_parentPerkType);
        // This is asked at every step, so nothing is set again while the three flags are as they
        // were last time.
        if (seen == (_active, _activeParent, _aware))
            return;
        seen = (_active, _activeParent, _aware);
        SetLineColor(_active ? colorActive : _activeParent ? colorOpen : colorBlock);
        _blocker.Enabled = !_active && !_activeParent;
        // A gamepad has buttons of its own here.
        _button.Interactable = !_aware && _activeParent && InputManager.InputType == InputType.KeyMouse;
        var color = _active ? colorEnable : colorDisable;
        _button.Colors = _button.Colors with { Normal = color, Disabled = color };
    }

    public void SetLineColor(Color color) => (_lineImage.Color, _lineDot.Color) = (color, color);

    void Connect(Vector3 way)
    {
        var length = way.Length();
        // A slot without a parent measures from the origin. A root at (0, 0) thus has no way to
        // go, and its line stays as the template has it.
        if (length == 0)
            return;
        _line.SceneObject.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y));
        _line.SceneObject.LocalPosition = -way / 2;
        // The line lies along Y, with its middle halfway back to the parent. A way of (100, 0)
        // turns it by -90 degrees, moves it to (-50, 0) and adds 50 to its height.
        _line.SizeDelta += new Vector2(0, length / 2);
    }
}
