namespace Zelk;

/// <summary>Shows how the story ends, which depends on what the player has done. The main menu follows.</summary>
public sealed partial class ShowVideoScenarioNode : StateNode
{
    string scenario = "";

    public override void Start()
    {
        var movie = ResourceManager.Load<Template>("UI/Movie/" + scenario, ResourceManager.EXT_TEMPLATE);
        if (movie == null)
            Log.Error($"There is no video scenario '{scenario}'.");
        else
            Game.World.HUD.SetWaitState(new ShowVideoScenarioWaitState(movie));
    }

    protected override void Keys(NodeKeys keys) => keys.Text("scenario", ref scenario);
}
