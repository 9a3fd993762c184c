using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The pointer shows what a click would do.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>One for each mode; without a picture it is the system's own pointer.</summary>
    ActionCursor[] actionCursors = [new(), new(), new(), new()];

    /// <summary>Where a gamepad sends a companion.</summary>
    ConsoleCursorHUD? m_consoleCursor;

    [NonSerialized]
    ActionCursorMode _actionCursorMode = ActionCursorMode.MAX;

    bool SendsByPad => PadSelection.IsUsed && IsSendingMate;

    public enum ActionCursorMode
    {
        Normal,
        Attack,

        /// <summary>A team mate is sent against somebody.</summary>
        BestTarget,

        /// <summary>A team mate is sent to a place.</summary>
        CapturePoint,
        MAX,
    }

    public void SetActionCursor(ActionCursorMode mode)
    {
        if (mode == _actionCursorMode)
            return;
        _actionCursorMode = mode;
        var cursor = actionCursors[(int)mode];
        Cursor.SetPicture(cursor.texture, cursor.hotSpot);
        if (m_consoleCursor == null)
            return;
        m_consoleCursor.SetMode(mode);
        if (!SendsByPad)
            m_consoleCursor.Hide();
    }

    /// <summary>For a stick, which carries the pointer over the ground.</summary>
    internal void PointAt(Vector3 place)
    {
        if (m_consoleCursor == null || !SendsByPad)
            return;
        m_consoleCursor.SetMode(_actionCursorMode);
        m_consoleCursor.ShowCursor(place);
    }

    void InvalidateCursor(PlayerControl player)
    {
        SetActionCursor(
            HasWaitStateTeamMateBestTarget ? ActionCursorMode.BestTarget
            : HasWaitStateCapturePoint ? ActionCursorMode.CapturePoint
            : ((player.HasManualTarget && !ContextMenu.IsShown) || GameInput.WouldStrikeAtPeace()) && !UIHelper.CheckObjectsUnderPoint(Engine.Input.Pointer) ? ActionCursorMode.Attack
            : ActionCursorMode.Normal);
        if (player.HasManualTarget && _actionCursorMode == ActionCursorMode.Attack)
            GameInput.FollowPointer();
        ThrowMarks.Follow();
    }

    public sealed class ActionCursor
    {
        public Texture? texture;

        /// <summary>The place of the picture that points, from its upper left corner.</summary>
        public Vector2 hotSpot;
    }
}
