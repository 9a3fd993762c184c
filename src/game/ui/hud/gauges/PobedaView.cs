/*
 * Shows the dashboard's content only if the player drives a vehicle. That is asked on enabling,
 * before the next level and after loading; a change in between shows only once UpdateView is
 * called.
 */
namespace Zelk;

/// <summary>The dashboard, seen while the player drives.</summary>
public sealed class PobedaView : Component
{
    SceneObject _content = null!;

    public void UpdateView() => _content.SetActive(Game.World.IsDriveVehicle);

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<PrepareNextLevel>(HandleEnter);
        GlobalEvents.AddListener<LevelLoaded>(HandleLoaded);
        UpdateView();
    }

    protected override void OnDisable()
    {
        GlobalEvents.RemoveListener<PrepareNextLevel>(HandleEnter);
        GlobalEvents.RemoveListener<LevelLoaded>(HandleLoaded);
    }

    void HandleEnter(PrepareNextLevel next) => UpdateView();

    void HandleLoaded(LevelLoaded level) => UpdateView();
}
