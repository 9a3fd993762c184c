/*
 * Shows the campfire and its hint as one item when the player enters a campfire zone. OnEvent
 * finds both objects, Join puts them under a common group, and the camera is locked on that group,
 * with UnlockCamera handed to Show as the callback.
 */
namespace Zelk;

public sealed class TutorialCampfireStep : TutorialStepBase
{
    const string _stepId = "step_campfire";

    const string ItemId = "tutorial_campfire";

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.CampfireZoneEntered || IsCompleted || MustWait(e))
            return false;
        var fire = Game.World.Entities.GetEntities<InteractiveComponent>().Find(x => x.Name == "Campfire");
        var hint = Item(ItemId)?.GetTransform();
        // Checked before Join and LockCamera, so a missing fire or hint leaves the scene and the
        // camera untouched.
        if (fire == null || hint == null)
            return false;
        var both = Join(fire.SceneObject, hint);
        LockCamera(both.Position);
        return Show([both], UnlockCamera);
    }

    /// <summary>One picture shows the fire and what hangs over it.</summary>
    static Tutorial3DItem Join(SceneObject fire, SceneObject hint)
    {
        var group = new SceneObject("Campfire hint", fire.Parent) { Position = fire.Position };
        fire.SetParent(group);
        hint.SetParent(group);
        var item = group.Add<Tutorial3DItem>();
        item.Init(group, ItemId);
        return item;
    }
}
