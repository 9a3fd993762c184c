namespace Zelk;

/// <summary>Hides objects in the main menu, or in play. No level needs it yet. For levels of add-ons.</summary>
public sealed class GameObjectsOnGameStateDisabler : Component
{
    DisableState _disableState = DisableState.MainMenu;
    SceneObject[] _objects = [];

    public enum DisableState
    {
        MainMenu,
        Game,
    }

    protected override void OnEnable()
    {
        var hides = Game.World.IsMainMenuMode == (_disableState == DisableState.MainMenu);
        foreach (var one in _objects)
            one.SetActive(!hides);
    }
}
