using System.Numerics;

namespace Zelk;

/// <summary>Points from the edge of the screen to the player's character while that is out of view, and names the key that leads back.</summary>
public sealed class SnapToPlayerHUD : Component
{
    SceneObject _arrow = null!;
    Sprite? _keyboardImage;
    Sprite? _gamepadImage;

    /// <summary>All that fades with it.</summary>
    Graphic[] _alphaControl = [];
    Picture _hotKeyImage = null!;

    /// <summary>Height of the bar at the lower edge, which stays clear.</summary>
    float _bar;

    [NonSerialized]
    RectNode _rect = null!;

    /// <summary>For whom the key was chosen; none yet.</summary>
    [NonSerialized]
    InputType? _inputType;

    protected override void OnStart() => _rect = Get<RectNode>()!;

    protected override void OnAfterStep()
    {
        var (player, canvas) = (Game.World.PlayerCharacter, Canvas.Of(SceneObject));
        if (player == null || canvas == null || !GameSettings.PlayerTab || Game.World.HUD.HasModal)
        {
            SetAlpha(0);
            return;
        }
        var (half, place) = (canvas.Size / 2, HUDUtils.WorldPointOnHUD(canvas, player.Position));
        var isAhead = Camera.Main.Exists(out var eye) && eye.WorldToViewport(player.Position).Z > 0;
        var isSeen = isAhead && MathF.Abs(place.X) < half.X && MathF.Abs(place.Y) < half.Y;
        SetAlpha(isSeen ? 0 : 1);
        if (!isSeen && HUDUtils.ReconstructWorldPointOnHUD(canvas, player.Position) is var edge)
            place = new Vector2(edge.X, edge.Y);
        var room = half - (_rect.Size / 2);
        var at = Vector2.Clamp(place, new Vector2(-room.X, _bar - room.Y), room);
        _rect.AnchoredPosition = at;
        _arrow.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(place.X - at.X, at.Y - place.Y));
        ShowKey();
    }

    void SetAlpha(float alpha)
    {
        foreach (var part in _alphaControl)
            part.Alpha = alpha;
    }

    void ShowKey()
    {
        if (_inputType == InputManager.InputType)
            return;
        _inputType = InputManager.InputType;
        _hotKeyImage.Sprite = _inputType == InputType.KeyMouse ? _keyboardImage : _gamepadImage;
        _hotKeyImage.SetNativeSize();
    }
}
