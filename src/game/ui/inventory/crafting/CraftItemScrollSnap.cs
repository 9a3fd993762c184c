namespace Zelk;

/// <summary>Brings the chosen recipe to the top of the list, so that there is room for what is told below it.</summary>
public sealed class CraftItemScrollSnap : Component
{
    const float Seconds = 1;

    ScrollView _scroll = null!;

    [NonSerialized]
    Action? OnUnsubscribe;

    public void PerformSnap(CraftItemBtnHUD button, bool disable)
    {
        if (disable)
            return;
        var content = _scroll.Content!;
        var room = content.Size.Y - Get<RectNode>()!.Size.Y;
        // The content hangs from its upper edge.
        var place = -(button.SceneObject.LocalPosition.Y + button.Get<RectNode>()!.LocalMax.Y);
        _scroll.Stop();
        content.AnchoredTo(content.AnchoredPosition with { Y = Math.Clamp(place, 0, MathF.Max(0, room)) }, Seconds).With(Ease.InOutCubic);
    }

    protected override void OnEnable()
    {
        var buttons = Game.World.HUD.Inventory.CraftLogic.GetCraftItemButtons.ToArray();
        foreach (var button in buttons)
            button.OnCraftItemSelected += PerformSnap;
        OnUnsubscribe = () => Array.ForEach(buttons, x => x.OnCraftItemSelected -= PerformSnap);
    }

    protected override void OnDisable()
    {
        OnUnsubscribe?.Invoke();
        OnUnsubscribe = null;
    }
}
