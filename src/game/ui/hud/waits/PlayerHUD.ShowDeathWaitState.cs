/*
 * Shows the death picture with a randomly picked text for six seconds, then ends the battle, loads
 * the main menu and gives up the wait state.
 */
using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>The player's last picture, before the main menu.</summary>
    public class ShowDeathWaitState : WaitState
    {
        const int Texts = 5;

        float _waitTime = 6;

        public override void Begin()
        {
            _owner.GetCanvasesSwitcher.SetAllCanvasesEnabledExcept(CanvasKind.Loading, false);
            _owner.Curtain.Show("UI/Loading/DeathScreen", Localization.Localize($"deathtext.{Rand.ForShow.Range(0, Texts)}"));
        }

        public override void Update()
        {
            _waitTime -= Time.Delta;
            if (_waitTime > 0)
                return;
            Game.World.battle.EndBattle();
            Scenes.Load("MainMenu");
            // There is no End here to lift the curtain, so dropping the state leaves the picture
            // up.
            _owner.SetWaitState(null);
        }
    }
}
