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
            _owner.m_LoadingSplash.Enabled = true;
            _owner.m_LoadingSplash.Color = Color.Black with { A = _waitTime };
        }

        public override void Update()
        {
            var splash = _owner.m_LoadingSplash;
            if (!splash.Enabled)
                return;
            splash.Alpha -= Time.Delta;
            if (splash.Alpha > 0)
                return;
            splash.Enabled = false;
            _owner.SetWaitState(null);
        }

        public override void End()
        {
            _owner.m_LoadingSplash.Enabled = false;
            _owner.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasKind.Loading, false);
        }
    }
}
