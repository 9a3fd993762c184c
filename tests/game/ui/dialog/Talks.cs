using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>Talks that are held through their window, by the keys of what is said.</summary>
static class Talks
{
    static DialogHUD Dialog => Game.World.HUD.Dialog;

    /// <summary>Makes somebody the player of the scripts, one who needs no lessons.</summary>
    public static void Begin(CharacterComponent player)
    {
        player.SceneObject.Name = "Player";
        Game.World.TutorialController.Skip(player);
    }

    /// <summary>Of the file of talks, unless the key names another one after a "#".</summary>
    public static string Text(string key) => Localization.Translate(key.StartsWith('#') ? key : "#talks." + key);

    /// <summary>Says these answers one after another; an empty one listens on. The last ends the talk.</summary>
    public static void Talk(StockWorld world, CharacterComponent with, params string[] answers)
    {
        world.Player.DoDialog(with.SceneObject, null);
        foreach (var answer in answers)
        {
            Assert.True(Dialog.InDialog, $"the talk is over before '{answer}'");
            Answers.Choose(answer.Length == 0 ? Localization.Localize("dialogmenu.continue") : Text(answer));
            world.Run(0.5);
        }
        Assert.False(Dialog.InDialog);
    }

    /// <summary>The lines of the journal that ask for something, by their keys.</summary>
    public static string[] Open => [.. Game.World.quest.Quests.Where(x => x.Value == Quest.Status.Active).Select(x => x.Key).Order(StringComparer.Ordinal)];

    /// <summary>What somebody says first; the talk stays open.</summary>
    public static string Greeting(StockWorld world, CharacterComponent who)
    {
        world.Player.DoDialog(who.SceneObject, null);
        world.Run(1);
        return Assert.Single(Dialog.SceneObject.FindDeep("Transcript")!.GetAllInChildren<Label>()).Text;
    }
}
