using System.Numerics;

namespace Zelk.Engine;

/// <summary>A component that shows something. Without a window it still knows its place and size.</summary>
public abstract class Renderer : Component, IMoveWatcher
{
    Material?[] materials = [];
    ShaderValues? values;
    Bounds bounds;
    bool boundsKnown;
    int shapeVersion;

    /// <summary>One for each submesh; those beyond are drawn over the whole mesh again, such as an outline.</summary>
    public Material?[] Materials
    {
        get => materials;
        // A list of its own: a change in one renderer's list must not reach another's.
        set => materials = [.. value];
    }

    public ShadowMode Shadows { get; set; } = ShadowMode.On;

    /// <summary>Among blended things the higher number is drawn later.</summary>
    public int Order { get; set; }

    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set
        {
            if (materials.Length == 0)
                materials = [value];
            else
                materials[0] = value;
        }
    }

    /// <summary>Values for this renderer alone, over those of its materials.</summary>
    public ShaderValues Values => values ??= new ShaderValues();

    public bool HasValues => values is { IsEmpty: false };

    /// <summary>Whether any camera drew it in the last frame or, without a window, would draw it now.</summary>
    public bool IsVisible => App.Current.Get<Stage>() is { Device: null } stage ? stage.Shows(this) : IsDrawn;

    [field: NonSerialized]
    internal bool IsDrawn { get; set; }

    /// <summary>The box around it in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            var version = ShapeVersion;
            if (boundsKnown && version == shapeVersion)
                return bounds;
            // Whoever writes into a mesh doesn't know who shows it.
            if (boundsKnown)
                ShapeChanged();
            shapeVersion = version;
            bounds = FindBounds(SceneObject.World);
            boundsKnown = KeepsBounds && State.HasFlag(ComponentState.Running);
            return bounds;
        }
    }

    /// <summary>The bounds as the frame began to be drawn: asked for many times, worked out once.</summary>
    [field: NonSerialized]
    internal Bounds SeenBounds { get; set; }

    /// <summary>What the window draws for it; none for kinds that draw themselves.</summary>
    internal virtual Mesh? Shape => null;

    /// <summary>Another number once somebody has written into the shape.</summary>
    internal virtual int ShapeVersion => 0;

    /// <summary>False where the shape changes without the object moving.</summary>
    protected virtual bool KeepsBounds => true;

    /// <summary>A material that only this renderer uses: the shared asset stays as it is.</summary>
    public Material? OwnMaterial(int index = 0)
    {
        if ((uint)index >= (uint)materials.Length || materials[index] is not { IsDestroyed: false } material)
            return null;
        if (ReferenceEquals(material.Owner, this))
            return material;
        var own = material.Copy();
        own.Owner = this;
        return materials[index] = own;
    }

    /// <summary>When it last moved or changed, by <see cref="Stage.Drawn"/>.</summary>
    [field: NonSerialized]
    internal int ChangedAt { get; private set; }

    void IMoveWatcher.Moved() => ShapeChanged();

    protected void ShapeChanged()
    {
        boundsKnown = false;
        ChangedAt = Stage.Drawn;
    }

    protected abstract Bounds FindBounds(in Matrix4x4 world);

    protected internal override void OnEnable()
    {
        LeaveOthersMaterials();
        ShapeChanged();
        SceneObject.Watch(this);
        App.Current.Get<Stage>().Renderers.Add(this);
    }

    protected internal override void OnDisable()
    {
        boundsKnown = false;
        IsDrawn = false;
        SceneObject.Unwatch(this);
        App.Current.Get<Stage>().Renderers.Remove(this);
    }

    /// <summary>A copied object brings along what its original had for itself alone.</summary>
    void LeaveOthersMaterials()
    {
        for (var i = 0; i < materials.Length; i++)
            if (materials[i] is { Owner: not null } material && !ReferenceEquals(material.Owner, this))
                OwnMaterial(i);
    }
}
