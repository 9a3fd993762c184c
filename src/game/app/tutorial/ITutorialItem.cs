using System.Numerics;

namespace Zelk;

/// <summary>Something that the tutorial can point out: a control, a part of the screen, a thing in the world or just a text.</summary>
public interface ITutorialItem
{
    /// <summary>Its text is "mobile.tutorial." and this.</summary>
    string Id { get; }

    /// <summary>Moves into an element of the overlay.</summary>
    void Setup(RectNode container, TutorialElement elem);

    /// <summary>Leaves everything as it was before.</summary>
    void Restore();

    /// <summary>The middle of the element, from the middle of its container, and its size.</summary>
    Vector4 GetRect();

    bool CheckVisibility();

    /// <summary>Belongs among the hints that the player asks for.</summary>
    bool IsRegular { get; }

    /// <summary>There is a picture to look at, not just a text.</summary>
    bool HasContent { get; }

    /// <summary>Where it stands in the world, if it does.</summary>
    SceneObject? GetTransform();

    /// <summary>Lower ones come first among the hints.</summary>
    int Priority { get; }
}
