using Zelk.SaveLoad;
using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>A picture covers the screen while a level loads, and fades once there is something to see.</summary>
    public class LoadingWaitState(bool msgOnEnd, bool autoSave, bool shouldUpdate, bool fastForward) : WaitState
    {
        const float COMMON_SPEED = 1;
        const float FAST_SPEED = 10;
        const int Pictures = 14;

        readonly bool _msgOnEnd = msgOnEnd;
        readonly bool _autoSave = autoSave;
        readonly float _multiplier = fastForward ? FAST_SPEED : COMMON_SPEED;
        bool _shouldUpdate = shouldUpdate;

        public void SetShouldUpdate(bool shouldUpdate) => _shouldUpdate = shouldUpdate;

        public override void Begin()
        {
            _owner.ResetWhoops();
            _owner.SetBlur(false, null, false);
            _owner.CloseScreens();
            if (_owner.GetCanvasesStackedSwitcher.Top() == CanvasKind.UI)
                _owner.GetCanvasesStackedSwitcher.Pop(CanvasKind.UI);
            _owner.GetCanvasesSwitcher.SetAllCanvasesEnabledExcept(CanvasKind.Loading, false);
            _owner.ShowPicture($"UI/Loading/loading_{Rand.Range(0, Pictures)}", FadeFrom);
            _owner.m_LoadingSplashText.Enabled = true;
            _owner.m_LoadingSplashText.Color = Color.White with { A = FadeFrom };
            _owner.m_LoadingSplashCenterText.Text = "";
            _owner.m_LoadingSplashCenterText.Enabled = false;
        }

        public override void Update()
        {
            if (!_shouldUpdate)
                return;
            var (picture, splash) = (_owner.m_LoadingSplashPicture, _owner.m_LoadingSplash);
            if (picture.Enabled)
            {
                picture.Alpha -= _multiplier * Time.Delta;
                _owner.m_LoadingSplashText.Color = picture.Color;
                if (picture.Alpha > 0)
                    return;
                _owner.m_LoadingSplashText.Enabled = picture.Enabled = false;
                picture.Sprite = null;
                _owner.SetWaitState(null);
            }
            else if (splash.Enabled)
            {
                splash.Alpha -= _multiplier * Time.Delta;
                if (splash.Alpha > 0)
                    return;
                splash.Enabled = false;
                _owner.SetWaitState(null);
            }
        }

        public override void End()
        {
            var world = Game.World;
            if (_msgOnEnd)
                world.Msg(true, "notification.loaded");
            if (_autoSave && !world.battle.InBattle && !_owner.Dialog.mInDialog && !IsCinematic(world.cameraControl))
                Save(world);
            _owner.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasKind.Loading, false);
            _owner.SetPlayerUIEnabled(true, true, true);
        }

        static bool IsCinematic(CameraControl? camera) => camera != null && camera.cinematicMode;

        static void Save(Game world)
        {
            if (world.GetGameDifficult == Game.GameDifficult.Survive)
                SaveGameLogic.SaveGame(world, CircleSavesController.SurviveSlot, false);
            else if (SaveGameLogic.SaveGame(world, CircleSavesController.LevelSlot, false))
                world.Msg(true, "notification.autosaved");
        }
    }
}
