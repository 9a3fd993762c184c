using System.Numerics;

namespace Zelk.UI;

/// <summary>Lies on the cell that the player has pointed out, with its price in action points.</summary>
public sealed class CellMarker : Component
{
    /// <summary>Can be walked to.</summary>
    public static readonly Color MOVE_CELL = new(0.529f, 1, 0, 0.2f);

    /// <summary>Will be attacked.</summary>
    public static readonly Color BATTLE_CELL = new(1, 0, 0, 0.2f);

    const float Lift = 0.1f;

    WorldText? apCost;

    /// <summary>The mark without its ground, which would lie over the legs of who stands there.</summary>
    Texture? rim;

    [NonSerialized]
    bool showsRim;

    [NonSerialized]
    Node? _targetNode;

    [NonSerialized]
    ITargetable? _groundTarget;

    [NonSerialized]
    Mesh? _mesh;

    [NonSerialized]
    Color[]? _colors;

    public Node? GetHighlightedNode => _targetNode;

    /// <summary>Where the player's character would walk.</summary>
    public Node? GetOfferedNode => apCost != null && apCost.SceneObject.ActiveInHierarchy ? _targetNode : null;

    /// <summary>Before the marker has started there is nothing to colour.</summary>
    public void SetCellColor(Color color)
    {
        if (_colors is null || _mesh == null)
            return;
        Array.Fill(_colors, color);
        _mesh.Colors = _colors;
        ShowRimOnly(_targetNode is { busyId: not 0 });
    }

    public void SetApCost(string value)
    {
        if (apCost != null)
            apCost.Text = value;
    }

    public void ShowApCost(bool value)
    {
        if (apCost != null)
            apCost.SceneObject.SetActive(value);
    }

    public void HighlightNode(Node node)
    {
        (_targetNode, _groundTarget) = (node, null);
        Position = node.GetPosition() + new Vector3(0, Lift, 0);
        SceneObject.SetActive(true);
    }

    /// <summary>The ground there as something to aim at: the same each time, until the marker moves.</summary>
    public ITargetable? GetNodeAsTargetable() =>
        _targetNode is null ? null : _groundTarget ??= new ManualTarget { TargetPosition = _targetNode.GetPosition() };

    public void Clear()
    {
        if (SceneObject == null)
            return;
        (_targetNode, _groundTarget) = (null, null);
        SceneObject.SetActive(false);
        SetApCost("");
    }

    void ShowRimOnly(bool value)
    {
        if (showsRim == value)
            return;
        showsRim = value;
        var values = Get<MeshRenderer>()!.Values;
        if (value)
            values.Set("_MainTex", rim);
        else
            values.Remove("_MainTex");
    }

    /// <summary>With the first cell that is marked, whose colour comes right after.</summary>
    protected override void OnCreate()
    {
        var renderer = Get<MeshRenderer>();
        if (renderer == null)
            return;
        // Its own, to colour it.
        _mesh = renderer.Mesh == null ? Mesh.Page(Pathfinder.CellSize, Pathfinder.CellSize) : renderer.Mesh.Copy();
        (renderer.Mesh, renderer.Shadows) = (_mesh, ShadowMode.Off);
        _colors = new Color[_mesh.Positions.Length];
        SetCellColor(MOVE_CELL);
    }

    /// <summary>The number lies on the ground and turns with the view, to be read from where the camera is.</summary>
    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        if (apCost == null || !apCost.SceneObject.Active || camera == null)
            return;
        var (ahead, own) = (camera.SceneObject.Forward, apCost.SceneObject.Forward);
        apCost.SceneObject.Rotation = Rotations.Look(own, ahead - (own * Vector3.Dot(ahead, own)));
    }
}
