namespace Zelk;

/// <summary>Shows the radiation meter to who carries a Geiger counter. Fights need the room.</summary>
public sealed class GeigerMobile : Component
{
    SceneObject _radLevel = null!;
    ItemProto _geiger = null!;

    /// <summary>Any of the two hands will do.</summary>
    public bool HasGeiger => Holds(_geiger);

    public static bool HasVehiclePanel => StatusWords.InWorldView && Game.World.IsDriveVehicle;

    public void Invalidate() => _radLevel.SetActive(HasGeiger && !HasVehiclePanel && !Game.World.battle.InBattle);

    internal static bool Holds(ItemProto? proto)
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || proto == null)
            return false;
        foreach (var item in player.Character.MainItem)
            if (item is not null && item.Prototype == proto)
                return true;
        return false;
    }
}
