/*
 * Hands scripts and experience on, and settles a character after battle: a stunned one that lives
 * gets up, and its SaveAP is cleared before the player's save is made.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Runs the script in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject go) => Game.World.PlayState(script, go);

    public void OnBattleEnd()
    {
        Controller?.OnBattleEnd();
        if (!IsDead && HasStun)
        {
            ResetStun(true);
            Motions.Trigger("Wakeup");
        }
        Character.SaveAP = 0;
        if (IsPlayer)
            Game.World.CircleSavesController.Save();
    }

    public void OnCollectBattleExp(int exp) => Controller?.OnCollectBattleExp(exp);

    public void OnCollectExp(int exp) => Controller?.OnCollectExp(exp);
}
