/*
 * Finds which objects lie under a screen point, topmost first. HitAll sends every canvas that does
 * not stand in the world through Collect, which adds parents before their children, and then
 * reverses the list. Hit takes the first entry; mouse, fingers and the gamepad's search for a
 * neighbour all ask it.
 */
using System.Numerics;

namespace Zelk.Engine;

public sealed partial class UiSystem
{
    readonly List<SceneObject> hits = [];

    public SceneObject? Hit(Vector2 screen)
    {
        HitAll(screen, hits);
        return hits.Count > 0 ? hits[0] : null;
    }

    public void HitAll(Vector2 screen, List<SceneObject> found)
    {
        found.Clear();
        foreach (var root in Canvases())
            if (!root.StandsInWorld)
                Collect(root.SceneObject, root, screen, found);
        // Collected as drawn, the topmost last.
        found.Reverse();
    }

    static void Collect(SceneObject at, Canvas root, Vector2 screen, List<SceneObject> found)
    {
        var rect = RectNode.Of(at);
        var caught = false;
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            // Returning here drops the object together with its whole branch, even when an earlier
            // component has already caught the point.
            if (component is Canvas inner && !ReferenceEquals(inner, root) && (!inner.Enabled || inner.IsApart))
                return;
            if (!component.Enabled || rect is null)
                continue;
            // Children cut off by the clip must not be hit, so the walk stops for them too.
            if (component is Clip && !rect.ContainsScreenPoint(screen))
                return;
            if (!caught && component is Graphic { CatchesPointer: true } graphic && rect.ContainsScreenPoint(screen) && graphic.IsHit(screen))
                caught = true;
        }
        if (caught)
            found.Add(at);
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active)
                Collect(children[i], root, screen, found);
    }
}
