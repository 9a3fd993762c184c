/*
 * Callers place the ring, switch it on and start or stop its blinking. After each step the arrows
 * are worked out anew from the clock, so the only state kept for them is one flag. The text is
 * turned with the camera in the same pass, and a cinematic switches the whole ring off.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A ring on the ground where somebody is going or could go; four arrows beat towards its middle.</summary>
public sealed class MovePointHUD : Component
{
    const float ARROW_DIST_MIN = 0.5f;
    const float ARROW_DIST_MAX = 0.65f;
    const float OnWorldMap = 0.5f;

    static readonly Vector3 offset = new(0, 0.1f, 0);

    WorldText? m_TextMesh;
    SceneObject? _circle;
    SceneObject? m_Text;
    SpriteRenderer? m_ArrowLeft;
    SpriteRenderer? m_ArrowRight;
    SpriteRenderer? m_ArrowUp;
    SpriteRenderer? m_ArrowDown;

    [NonSerialized]
    bool _arrowAnim;

    public WorldText? apText => m_TextMesh;

    static float Scale => Game.World.IsOnWorldMap ? OnWorldMap : 1;

    static bool IsCinematic => Game.World.cameraControl.Exists(out var camera) && camera.cinematicMode;

    public void SetPosition(Vector3 position)
    {
        Position = position + offset;
        if (_circle != null)
            _circle.LocalScale = new Vector3(Scale);
    }

    /// <summary>
    /// Takes off the lift that SetPosition adds, and so gives back the point on the ground.
    /// </summary>
    public Vector3 GetPosition() => Position - offset;

    public void SetActive(bool active)
    {
        InvalidateAnimation();
        SceneObject.SetActive(active && !IsCinematic);
    }

    public void StartBlinking() => _arrowAnim = true;

    public void StopBlinking()
    {
        _arrowAnim = false;
        InvalidateAnimation();
    }

    public void Reset() => StopBlinking();

    protected override void OnAfterStep()
    {
        // Nothing here switches it on again after the cinematic; that takes another call of
        // SetActive.
        if (IsCinematic)
            SetActive(false);
        InvalidateAnimation();
        if (m_Text != null && Game.World.cameraControl.Exists(out var camera))
            m_Text.Rotation = camera.GetOrient() * Rotations.About(Vector3.UnitX, 90);
    }

    /// <summary>Each arrow lies opposite to its name, and so points inwards.</summary>
    void InvalidateAnimation()
    {
        Place(m_ArrowLeft, Vector3.UnitX);
        Place(m_ArrowRight, -Vector3.UnitX);
        Place(m_ArrowUp, -Vector3.UnitZ);
        Place(m_ArrowDown, Vector3.UnitZ);
    }

    void Place(SpriteRenderer? arrow, Vector3 direction)
    {
        if (arrow == null)
            return;
        arrow.Enabled = _arrowAnim && GameSettings.MovePointAnimation;
        if (!arrow.Enabled)
            return;
        const float Swing = ARROW_DIST_MAX - ARROW_DIST_MIN;
        // Runs from 0 to 0.3 in 0.6 seconds and starts over. The remainder is taken before the
        // cast to float, so a large clock value doesn't coarsen the movement.
        var at = Maths.Repeat((float)(Time.Now * 0.5 % (2 * Swing)), 2 * Swing);
        arrow.SceneObject.LocalScale = new Vector3(Scale);
        // A triangle wave: at 0 the arrow is 0.5 from the middle, at 0.15 it is 0.65, at 0.3 it is
        // back at 0.5. On the world map these are halved.
        arrow.SceneObject.LocalPosition = direction * Scale * (ARROW_DIST_MIN + Swing - MathF.Abs(at - Swing));
    }
}
