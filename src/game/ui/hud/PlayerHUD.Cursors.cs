using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The pointer shows what a click would do.</summary>
public sealed partial class PlayerHUD
{
    /// <summary>One for each mode; without a picture it is the system's own pointer.</summary>
    ActionCursor[] actionCursors = [new(), new(), new(), new()];

    ConsoleCursorHUD? m_consoleCursor;

    [NonSerialized]
    ActionCursorMode _actionCursorMode = ActionCursorMode.MAX;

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
        if (m_consoleCursor != null)
            m_consoleCursor.SetMode(mode);
    }

    void InvalidateCursor(PlayerControl player)
    {
        SetActionCursor(
            HasWaitStateTeamMateBestTarget ? ActionCursorMode.BestTarget
            : HasWaitStateCapturePoint ? ActionCursorMode.CapturePoint
            : player.HasManualTarget && !ContextMenu.IsShown && !UIHelper.CheckObjectsUnderPoint(Engine.Input.Pointer) ? ActionCursorMode.Attack
            : ActionCursorMode.Normal);
        ThrowMarks.Follow();
    }

    public sealed class ActionCursor
    {
        public Texture? texture;

        /// <summary>The place of the picture that points, from its upper left corner.</summary>
        public Vector2 hotSpot;
    }
}
