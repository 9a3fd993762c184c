namespace Zelk;

/// <summary>Something that the player can answer. What follows it comes when it is chosen.</summary>
public sealed class DialogAnswerNode : TextStateNode
{
    const string SaidOwnName = "__PLAYER_SHOW_NAME";

    public override void Start()
    {
        Game.World.HUD.Dialog.AddAnswer(Prepare(Text), true, OnAnswer, Text);
        Cancel();
    }

    void OnAnswer()
    {
        CheckAchievementPreCondition();
        DoneAll(false);
    }

    /// <summary>The story remembers whether the player ever told a name.</summary>
    void CheckAchievementPreCondition()
    {
        if (Localize.Contains("$PLAYER.NAME$", StringComparison.Ordinal))
            Game.World.notebook.AddNote(SaidOwnName);
    }
}
