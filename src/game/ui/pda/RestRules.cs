namespace Zelk;

/// <summary>What keeps a character from resting.</summary>
static class RestRules
{
    /// <param name="reason">The texts that tell why; empty in a battle, where nobody asks.</param>
    public static bool IsForbidden(Character character, out string reason)
    {
        reason = "";
        var camera = Game.World.cameraControl;
        if (camera != null && camera.WorldViewMode)
            reason = "notification.rest.outof";
        else if (Game.World.battle.InBattle)
            return true;
        else if (character.DrugAddiction is { Level: ConditionLevel.Critical })
            reason = "notification.rest.withdrawal";
        else if (character.AlcoholAddiction is { Level: ConditionLevel.Critical })
            reason = "notification.rest.hangover";
        else if (character.HungerAddiction is { Level: not ConditionLevel.Normal })
            reason = "notification.rest.hunger";
        return reason.Length > 0;
    }
}
