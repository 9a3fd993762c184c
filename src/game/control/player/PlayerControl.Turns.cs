/*
 * Prepares the character and the HUD for the player's turn, redraws the reachable cells while it
 * lasts, tidies up after it, and handles the character's death. OnTurnBegin removes what is left
 * of earlier orders and raises OnPlayerTurnBegin before the base class runs. OnTurnEnd takes away
 * the cursor, the zone and the markers, and both mark the zone as dirty.
 */
using Zelk.SaveLoad;

namespace Zelk;

public sealed partial class PlayerControl
{
    const int DeathMessageDelay = 4000;

    public override void OnTurnBegin()
    {
        var (world, hud, camera) = (Game.World, Game.World.HUD, Game.World.cameraControl);
        CloseContextMenu();
        hud.highlightedMovePoint.SetActive(false);
        hud.approvedMovePoint.SetActive(false);
        if (camera != null)
            camera.SetSnap(CharacterComponent);
        CharacterComponent._canFollowThis = true;
        hud.cellMarker.Clear();
        // Nobody waits for the player while a scene plays.
        if (hud.HasWaitState && camera != null && camera.cinematicMode)
            CharacterComponent.Character.AP = 0;
        else
            hud.PlayUISound(hud.m_Sounds.m_BattleTurnBegin);
        CharacterComponent.Character.battleTargets.Clear();
        hud.MovesCells.MarkAsDirty();
        Selection.ClearHighlight();
        Selection.ClearSelection();
        OnPlayerTurnBegin();
        base.OnTurnBegin();
    }

    public override void OnTurnUpdate() => DrawReach();

    public override void OnTurnEnd()
    {
        var (hud, camera) = (Game.World.HUD, Game.World.cameraControl);
        CloseContextMenu();
        // The next one would wait for an order that can't be given any more.
        if (hud.IsSendingMate)
            hud.SetWaitState(null);
        hud.JoystickCursor.SetActive(false);
        hud.InteractButton.SetTargetType(UseButton.TargetType.None);
        hud.MovesCells.ClearZone();
        hud.MovesCells.MarkAsDirty();
        hud.cellMarker.Clear();
        if (!hud.HasWaitState && (camera == null || !camera.cinematicMode))
            hud.PlayUISound(hud.m_Sounds.m_BattleTurnEnd);
    }

    /// <summary>The cells that can be reached in this turn.</summary>
    public void ShowMovesLine() => Game.World.HUD.MovesCells.ShowMovesCells(CharacterComponent, CharacterComponent.Character.AP);

    /// <summary>
    /// Action points are read anew at each call, so the zone follows what has been spent. During a
    /// wait state it isn't redrawn.
    /// </summary>
    void DrawReach()
    {
        if (!Game.World.HUD.HasWaitState)
            ShowMovesLine();
    }

    public override void OnDeath()
    {
        var world = Game.World;
        // An open dialog is ended first, so that it doesn't stay on screen with a dead speaker.
        if (world.HUD.Dialog.mInDialog)
            world.HUD.Dialog.End();
        if (world.GetGameDifficult == Game.GameDifficult.Survive)
        {
            if (CharacterComponent.Character.GetProtoStats()?.GetValueObservable(CharacterStats.Stat.Level).Value == 27)
                world.Services.ApplyAchievement("CLUB_27_1", 1);
            // Only in Survive does death cost the save in this slot; on other difficulties saves
            // are left alone.
            SaveGameLogic.RemoveSave(CircleSavesController.SurviveSlot);
        }
        // Counted in world time: a death at 10000 brings the splash at 14000.
        world.worldTime.AddTimer(world.worldTime.Time + DeathMessageDelay, world.HUD.ShowDeathSplash);
    }
}
