/*
 * Reports a step of one for the named achievement to the game's services at each start.
 */
namespace Zelk;

/// <summary>Counts one towards an achievement.</summary>
public sealed class SteamAchievementNode : StateNode
{
    string achievement = "";

    public override void Start() => Game.World.Services.ApplyAchievement(achievement, 1);

    protected override void Keys(NodeKeys keys) => keys.Text("achievement", ref achievement);
}
