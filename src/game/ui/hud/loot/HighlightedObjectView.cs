using System.Numerics;
using Zelk.Input;
using static Zelk.ContextMenuHUD;

namespace Zelk;

/// <summary>The name of a thing on the ground, over it. Who presses the name presses the thing.</summary>
public sealed class HighlightedObjectView : Component, IPointerDown, IPointerLeave, ILocalizedText
{
    static readonly Vector2 _shift = new(0, 80);

    /// <summary>Reused: this is asked for every label in every frame.</summary>
    static readonly List<MeshRenderer> renderers = [];

    readonly EventList<bool> _selected = new();

    LocText _text = null!;

    [NonSerialized]
    SceneObject? _target;

    [NonSerialized]
    EntityComponent? _entityComponent;

    [NonSerialized]
    RectNode _rt = null!;

    [NonSerialized]
    Canvas? _canvas;

    /// <summary>What the name was written for.</summary>
    [NonSerialized]
    EntityProto? named;

    public void SetTarget(EntityComponent entity)
    {
        if (IsHidden(entity) || _canvas == null)
        {
            SceneObject.SetActive(false);
            return;
        }
        (_target, _entityComponent) = (entity.SceneObject, entity);
        Tell(entity.Entity!.Prototype);
        _rt.AnchoredPosition = CanvasHelper.WorldToCanvas(_canvas, _target.Position) + _shift;
    }

    void ILocalizedText.UpdateText() => named = null;

    public void Disable()
    {
        _selected.Raise(false);
        SceneObject.SetActive(false);
        (_target, _entityComponent) = (null, null);
    }

    public void HandleChoise(MenuType choice)
    {
        if (_entityComponent != null)
            GameInputActivityHelpers.HanleEntityMenuChoise(choice, _entityComponent);
    }

    public void OnPointerDown(PointerEvent e)
    {
        var camera = Camera.Main;
        if (e.Button != 0 || _entityComponent == null || camera == null)
            return;
        var place = camera.WorldToScreen(_entityComponent.Position + Vector3.UnitY);
        var input = Game.World.HUD.GameInput;
        input.OnDown(new Vector2(place.X, place.Y), _entityComponent);
        // Names are gone while a ring is open, and nobody would hear the end of the press.
        e.Pressed = input.SceneObject;
    }

    public void OnPointerLeave(PointerEvent e) => _selected.Raise(false);

    /// <summary>Things that lie together have their names one above the other.</summary>
    internal void MakeRoom(TakenPlaces places)
    {
        if (!SceneObject.Active)
            return;
        var (at, half) = (_rt.AnchoredPosition, _rt.Size / 2);
        _rt.AnchoredPosition = at with { Y = at.Y + places.Take((at.X - half.X, at.Y - half.Y, at.X + half.X, at.Y + half.Y)) };
    }

    protected override void OnEnable()
    {
        _rt = Get<RectNode>()!;
        _canvas = SceneObject.GetInParents<Canvas>();
    }

    void Tell(EntityProto? proto)
    {
        if (proto == named && proto != null)
            return;
        named = proto;
        _text.SetTextValues(proto == null || proto.m_Localization.Length == 0 ? Localization.Localize("bartermenu.loot") : proto.Caption);
    }

    /// <summary>What lies behind the camera, or under a roof that hides its shadow too.</summary>
    static bool IsHidden(EntityComponent entity)
    {
        var camera = Camera.Main;
        if (camera == null || camera.WorldToViewport(entity.Position).Z <= 0)
            return true;
        renderers.Clear();
        entity.SceneObject.CollectInChildren(renderers);
        foreach (var renderer in renderers)
            if (renderer.Shadows == ShadowMode.Off)
                return true;
        return false;
    }
}
