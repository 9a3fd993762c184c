/*
 * Supplies a popup page that is text only: it is visible at any time, clears the element's sprite,
 * and through HasContent makes the element hide its selection frame and ignore Select and
 * Unselect.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A page of text without a picture.</summary>
public sealed class TutorialTextItem(string id) : ITutorialItem
{
    readonly string _elementId = id;

    public string Id => _elementId;

    public bool IsRegular => false;

    public bool HasContent => false;

    public int Priority => 1;

    public Vector4 GetRect() => Vector4.Zero;

    public SceneObject? GetTransform() => null;

    public bool CheckVisibility() => true;

    public void Setup(RectNode container, TutorialElement elem)
    {
        elem.Setup(this);
        elem.SetSprite(null);
    }

    public void Restore()
    {
    }
}
