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
            // Both stop the world, and the picture would never fade.
            _owner.TutorialOverlay.Hide();
            _owner.BackMenu();
            _owner.ResetWhoops();
            _owner.SetBlur(false, null, false);
            _owner.CloseScreens();
            if (_owner.GetCanvasesStackedSwitcher.Top() == CanvasKind.UI)
                _owner.GetCanvasesStackedSwitcher.Pop(CanvasKind.UI);
            _owner.GetCanvasesSwitcher.SetAllCanvasesEnabledExcept(CanvasKind.Loading, false);
            _owner.Curtain.Show($"UI/Loading/loading_{Rand.ForShow.Range(0, Pictures)}");
            _owner.StartRoutine(FallRehearsal.Run());
            _owner.StartRoutine(DrawingRehearsal.Run(_owner.OutlineMaterial));
            _owner.StartRoutine(WindowRehearsal.Run());
        }

        public override void Update()
        {
            if (_shouldUpdate && !App.Current.Get<Stage>().IsVeiled && _owner.Curtain.Fade(_multiplier))
                _owner.SetWaitState(null);
        }

        public override void End()
        {
            var world = Game.World;
            if (_msgOnEnd)
            {
                world.Msg(true, "notification.loaded");
                // The scene of the arrival isn't played again, and the first lesson comes after it.
                world.TutorialController.HandleEvent(TutorialEvent.CutsceneFinished);
            }
            if (_autoSave && !world.battle.InBattle && !_owner.Dialog.mInDialog && !IsCinematic(world.cameraControl))
                Save(world);
            // Whatever cut the picture short would find it there when it covers the screen itself.
            _owner.Curtain.Lift();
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
