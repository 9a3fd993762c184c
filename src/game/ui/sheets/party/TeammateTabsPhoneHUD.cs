namespace Zelk;

/// <summary>A bar whose tabs tell how much each member carries.</summary>
public sealed class TeammateTabsPhoneHUD : TeammateTabsBaseHUD
{
    public override void UpdateTeammatesHuds()
    {
        Update(Game.World.PlayerCharacter);
        foreach (var teammate in Game.World.GetAllTeamMates())
            Update(teammate);
    }

    void Update(CharacterComponent? member)
    {
        if (member != null && _teammatesHuds.TryGetValue(member.SceneObject.Id, out var tab))
            tab.UpdateWeight(member);
    }
}
