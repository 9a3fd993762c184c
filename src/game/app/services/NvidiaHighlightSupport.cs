namespace Zelk;

/// <summary>Shows its object only where the best moments of play can be recorded. No layout has one yet.</summary>
public sealed class NvidiaHighlightSupport : Component
{
    public bool checkEnable = true;

    protected override void OnStart() => SceneObject.SetActive(Game.World.Services.IsNvidiaHighlightEnable(checkEnable));
}
