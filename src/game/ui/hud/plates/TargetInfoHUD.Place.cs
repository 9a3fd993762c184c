/*
 * Fades the plate, hangs it over its target, turns it like the camera and scales it with the
 * camera's distance, so that it looks about equally large near and far. SetTargetPosition and
 * SetHpInfoSize only store what OnAfterStep applies, ending in Enlarge or Shrink. Settle measures
 * from the position and scale set here, and its isSeen steers the fading in return.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Where a plate hangs, how large it is and how clearly it shows.</summary>
public sealed partial class TargetInfoHUD
{
    const float Above = 5;
    const float Size = 0.06f;
    const float PhoneSize = 1.6f;
    const float Enlarged = 1.3f;

    /// <summary>Room for the weapon below the rest.</summary>
    const float WeaponRise = 0.6f;

    /// <summary>While one target is selected, the others stand back.</summary>
    const float DimAlpha = 0.5f;

    /// <summary>In which its words come and go.</summary>
    const float WordSeconds = 0.15f;

    const int NormalOrder = 1;
    const int FrontOrder = 6;

    /// <summary>The target is selected.</summary>
    [NonSerialized]
    public bool toEnlarge;

    [NonSerialized]
    float _alpha;

    [NonSerialized]
    Vector3 _position;

    /// <summary>
    /// The target's position as given, without the rise for the weapon; Enlarge and Shrink start
    /// from it, so rises never add up.
    /// </summary>
    [NonSerialized]
    Vector3 _prevPos;

    [NonSerialized]
    float _previousDistance;

    /// <summary>It is drawn enlarged already.</summary>
    [NonSerialized]
    bool _former;

    public void SetTargetPosition(Vector3 pos)
    {
        // Compared with the raw position, so repeating the same one doesn't wipe out the rise in
        // _position.
        if (pos != _prevPos)
            _position = _prevPos = pos;
    }

    public void SetHpInfoSize(bool selected) => toEnlarge = selected;

    protected override void OnAfterStep()
    {
        Fade();
        var control = Game.World.cameraControl;
        if (control == null)
            return;
        SceneObject.Position = _position + new Vector3(0, Above, 0);
        SceneObject.Rotation = control.SceneObject.Rotation;
        // Already a scale from here on: a camera distance of 20 gives 1.2, on a phone 1.92, and
        // enlarged 1.56 or about 2.5.
        var distance = control._distance * Size * (DeviceMetrics.IsDevicePhone ? PhoneSize : 1);
        if (toEnlarge)
            Enlarge(distance);
        else
            Shrink(distance);
    }

    void Fade()
    {
        if (_mode == Mode.None)
        {
            // Two per second: a full plate is gone after half a second, and only then does IsFree
            // hold.
            _alpha -= Time.Delta * 2;
            if (_alpha < 0)
            {
                _alpha = 0;
                SceneObject.SetActive(false);
            }
        }
        else
        {
            // Without a player, or with none or several selected, no plate is dimmed.
            var others = !toEnlarge && Game.World.Player is { Selection.SelectedCount: 1 };
            _alpha = Math.Min(_alpha + (Time.Delta * 2), others ? DimAlpha : 1);
        }
        ShowWords(!IsBrief, arriving > 0 ? 0 : WordSeconds);
        presence = Maths.Clamp01(presence + (Time.Delta * (isSeen ? PresenceSpeed : -PresenceSpeed)));
        // A ring of actions needs the room around its target.
        _elements.Alpha = Game.World.HUD.ContextMenu.IsShown ? 0 : _alpha * presence;
    }

    void Enlarge(float distance)
    {
        // Skips the work while neither scale nor selection has changed.
        if (distance == _previousDistance && _former)
            return;
        SceneObject.LocalScale = new Vector3(distance * Enlarged);
        if (_weapon.Enabled)
            _position = _prevPos + new Vector3(0, WeaponRise, 0);
        (_previousDistance, _former, _canvas.Order) = (distance, true, FrontOrder);
        (_board.Edge, _cth.Color) = (Ui.Theme.Active, Ui.Theme.Active);
    }

    void Shrink(float distance)
    {
        if (distance == _previousDistance && !_former)
            return;
        SceneObject.LocalScale = new Vector3(distance);
        _position = _prevPos;
        (_previousDistance, _former, _canvas.Order) = (distance, false, NormalOrder);
        (_board.Edge, _cth.Color) = (null, Ui.Theme.Text);
    }
}
