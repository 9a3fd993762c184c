/*
 * Blacks out the screen for a given time: Begin hides the canvases and covers the screen, Update
 * fades the cover and drops the state once it is gone.
 */
using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>Black, for all but the last second of the time; then the world comes back.</summary>
    public class FlashSplashState(float waitTime) : WaitState
    {
        readonly float _waitTime = waitTime;

        public override void Begin()
        {
            _owner.GetCanvasesSwitcher.SetAllCanvasesEnabledExcept(CanvasKind.Loading, false);
            // The time doubles as opacity: 1.5 stays black for half a second, then fades over one.
            _owner.Curtain.ShowBlack(_waitTime);
        }

        public override void Update()
        {
            if (_owner.Curtain.Fade(1))
                _owner.SetWaitState(null);
        }

        public override void End()
        {
            _owner.Curtain.Lift();
            _owner.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasKind.Loading, false);
        }
    }
}
