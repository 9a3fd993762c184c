using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What the player could say now, as the window of talks shows it.</summary>
static class Answers
{
    static DialogHUD Dialog => Game.World.HUD.Dialog;

    static IEnumerable<string> Offered =>
        Enumerable.Range(1, Dialog.AnswersCount).Select(x => Dialog.SceneObject.Find(DialogHUD.GetAnswerItemPath(x))!.Find("Text")!.Get<Label>()!.Text);

    /// <summary>The place of an answer in the window; -1 when nobody can give it now.</summary>
    public static int Find(string text) => Offered.ToList().FindIndex(x => text.EndsWith(x, StringComparison.Ordinal));

    public static void Choose(string text)
    {
        var found = Find(text);
        if (found < 0)
            throw new InvalidOperationException($"Nobody can answer '{text}' now, but: {string.Join(" / ", Offered)}");
        Dialog.Choose(found);
    }
}
