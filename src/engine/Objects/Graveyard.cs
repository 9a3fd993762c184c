namespace Zelk.Engine;

/// <summary>Objects that leave at the end of a frame, some after a delay of game time.</summary>
sealed class Graveyard
{
    readonly List<(SceneObject Object, double At)> waiting = [];

    public void Add(SceneObject sceneObject, float after)
    {
        var at = after <= 0 ? 0 : Time.Now + after;
        for (var i = 0; i < waiting.Count; i++)
        {
            if (!ReferenceEquals(waiting[i].Object, sceneObject))
                continue;
            if (at < waiting[i].At)
                waiting[i] = (sceneObject, at);
            return;
        }
        waiting.Add((sceneObject, at));
    }

    public bool Has(SceneObject sceneObject) => waiting.Exists(x => ReferenceEquals(x.Object, sceneObject));

    public void Bury()
    {
        var now = Time.Now;
        // Destroying may ask for more destructions; those join at the end and go in the same pass.
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].At <= now)
                waiting[i].Object.DestroyNow();
        waiting.RemoveAll(static x => x.Object.IsDestroyed);
    }
}
