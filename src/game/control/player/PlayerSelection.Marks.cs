/*
 * Shows and removes the glow and the outline of entities by adding the HUD's marker materials to
 * their renderers and setting colours on each renderer. ShowOutline and ShowBlink lead to
 * AssignOutlineMaterial, which adds only what is missing and can therefore run in every frame.
 * HideSelection takes the markers off again, while Dim merely blackens the glow. Markers are
 * recognised by their shader.
 */
namespace Zelk;

public sealed partial class PlayerSelection
{
    /// <summary>In the names of all shaders that can carry an outline.</summary>
    public const string CMP_SHADER_NAME = "Standard";

    static readonly Color Yellow = new(1, 0.922f, 0.016f);

    /// <summary>
    /// Refilled by each call of RenderersOf, so a result is good only until the next call.
    /// </summary>
    readonly List<Renderer> renderers = [];

    /// <summary>Players who can't tell red from green choose other colours.</summary>
    public static Color GetColorBySelection(SelectionType type) => (type, GameSettings.SelectionColorInvert) switch
    {
        (SelectionType.Target, false) => new Color(1, 0, 0),
        (SelectionType.Panic, false) => Yellow,
        (SelectionType.Select, true) => new Color(0, 1, 1),
        (SelectionType.Target, true) => new Color(1, 0.5f, 0),
        (SelectionType.Panic, true) => Color.White,
        _ => new Color(0, 1, 0),
    };

    /// <summary>Marks everything that is seen of an entity, with a glow and a line around it.</summary>
    public void ShowOutline(EntityComponent entity, SelectionType type, float intensity, float outline)
    {
        if (entity == null)
        {
            Log.Detail("ShowOutline: the entity is gone.");
            return;
        }
        // A chest that was emptied looks different from one that is worth a visit.
        if (type == SelectionType.Select && entity is ChestComponent { chest: { touched: true, Inventory.IsEmpty: true } })
            type = SelectionType.Panic;
        // An emptied chest thus comes out yellow, or white with inverted colours.
        var color = GetColorBySelection(type);
        foreach (var renderer in RenderersOf(entity, false))
            AssignOutlineMaterial(renderer, color, intensity, outline);
    }

    /// <summary>Lets an entity glow; the line stays with what is selected.</summary>
    public void ShowBlink(EntityComponent entity, float intensity) =>
        ShowOutline(entity, SelectionType.Select, intensity, mEntitySelected.Contains(entity) ? Outlined : 0);

    public void HideSelection(EntityComponent entity)
    {
        if (entity == null)
        {
            Log.Detail("HideSelection: the entity is gone.");
            return;
        }
        // Inactive parts are included, unlike in ShowOutline: a part switched off after it was
        // marked would otherwise come back with its mark.
        foreach (var renderer in RenderersOf(entity, true))
            UnassignOulineMaterial(renderer);
    }

    public static void AssignOutlineMaterial(Renderer renderer, Color color, float intensity, float outline)
    {
        var hud = Game.World.HUD;
        var materials = renderer.Materials;
        // A renderer without a fitting shader gets no mark at all; empty material slots are
        // skipped.
        if (!Array.Exists(materials, static x => x != null && x.Shader.Name.Contains(CMP_SHADER_NAME)))
            return;
        var hasOutline = Has(materials, hud.OutlineMaterial);
        var hasHighlight = Has(materials, hud.HighlightMaterial);
        // The outline is only compared with zero, and zero doesn't remove a line that is there.
        // The stencil material is added together with the outline, so looking for the outline
        // alone is enough.
        if (outline > 0 && !hasOutline)
        {
            renderer.Materials = [.. renderer.Materials, hud.OutlineMaterial, hud.StencilWriteMaterial];
            hasOutline = true;
        }
        if (intensity > 0 && !hasHighlight)
        {
            // Materials is read again, because the array fetched above lacks an outline that was
            // added just now.
            renderer.Materials = [.. renderer.Materials, hud.HighlightMaterial];
            hasHighlight = true;
        }
        // Set even if the glow was there before, so a new intensity shows at once: yellow at 0.5
        // becomes (0.5, 0.461, 0.008), and at 0 an existing glow turns black.
        if (hasHighlight)
            renderer.Values.Set("_HighlightColor", new Color(color.R * intensity, color.G * intensity, color.B * intensity, color.A * intensity));
        if (hasOutline)
            renderer.Values.Set("_OutlineColor", color);
    }

    /// <summary>Takes off what marks a thing; all else that makes its looks stays.</summary>
    public static void UnassignOulineMaterial(Renderer renderer)
    {
        var hud = Game.World.HUD;
        // With nothing to take off, the renderer's materials and values aren't touched.
        if (!Array.Exists(renderer.Materials, IsMark))
            return;
        renderer.Materials = [.. renderer.Materials.Where(x => !IsMark(x))];
        renderer.Values.Remove("_HighlightColor");
        renderer.Values.Remove("_OutlineColor");

        // Empty slots count as marks and go too. Comparing shaders also catches a marker material
        // that is another instance than the HUD's.
        bool IsMark(Material? x) => x == null || x.Shader == hud.OutlineMaterial.Shader || x.Shader == hud.StencilWriteMaterial.Shader || x.Shader == hud.HighlightMaterial.Shader;
    }

    /// <summary>Ends the glow and leaves the line.</summary>
    void Dim(EntityComponent entity)
    {
        // The material stays on, and a later ShowBlink only has to set its colour again.
        foreach (var renderer in RenderersOf(entity, true))
            renderer.Values.Set("_HighlightColor", Color.Black);
    }

    static bool Has(Material?[] materials, Material mark)
    {
        foreach (var material in materials)
            if (material != null && material.Shader == mark.Shader)
                return true;
        return false;
    }

    List<Renderer> RenderersOf(EntityComponent entity, bool inactiveToo)
    {
        renderers.Clear();
        entity.SceneObject.CollectInChildren(renderers, inactiveToo);
        // Marking and unmarking both pass through this filter, so they deal with the same kinds of
        // renderer.
        renderers.RemoveAll(static x => x is not (MeshRenderer or SkinnedRenderer));
        return renderers;
    }
}
