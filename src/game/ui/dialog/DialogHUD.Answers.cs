namespace Zelk;

public sealed partial class DialogHUD
{
    const int MostAnswers = 5;
    const float FadeInTime = 0.7f;
    const float FadeInStep = 0.1f;
    const float FadeOutTime = 0.1f;
    const float ChosenStays = 0.2f;

    Label? _sampler;

    [NonSerialized]
    DialogAnswer[]? _answers;

    [NonSerialized]
    int _answerCount;

    /// <summary>The player has said something, and the talk hasn't gone on yet.</summary>
    [NonSerialized]
    bool _isAnswering;

    /// <summary>Goes on with what follows an answer.</summary>
    public delegate void AnswerEventHandler();

    /// <summary>How many answers the player has to choose from.</summary>
    public int AnswersCount => _answerCount;

    // The window is closed at first, and its buttons are wanted before it opens.
    DialogAnswer[] Answers => _answers ??= FindAnswers();

    public static string GetAnswerItemPath(int index) => $"Dlg/Answers/Viewport/Content/Answer{index}";

    /// <param name="history">Whether the answer is written down once it is given.</param>
    /// <param name="rawText">The key of the text, by which answers are counted.</param>
    public void AddAnswer(string answer, bool history, AnswerEventHandler evnt, string rawText)
    {
        if (_answerCount >= Answers.Length)
        {
            Log.Error($"'{rawText}' is one answer too many: there is room for {Answers.Length}.");
            return;
        }
        var id = _answerCount++;
        var text = GameUtils.ToStyleText(answer).Trim();
        Answers[id].Show(text, () => OnAnswerClick(id, history ? text : "", evnt, rawText));
        Answers[id].FadeTo(1, FadeInTime).After(id * FadeInStep);
        if (id == 0)
            BeginAtFirst();
        if (_sampler != null)
            (_sampler.Text, _sampler.Text) = (text, "");
        Game.World.TutorialController.HandleEvent(TutorialEvent.DialogAnswerAdded);
    }

    public static string FormatAnswerVariant(int index, string text) => text;

    /// <summary>Says one of the answers, counted from 0, as if it had been clicked.</summary>
    public void Choose(int id)
    {
        if (id < _answerCount)
            Answers[id].Choose();
    }

    /// <summary>A hint takes a picture of the answers, and would keep those faint that are still coming.</summary>
    public void FinishAnswers()
    {
        if (_isAnswering)
            return;
        for (var i = 0; i < _answerCount; i++)
            Answers[i].Appear();
    }

    void Clean()
    {
        foreach (var answer in Answers)
            answer.Clear();
        (_answerCount, _isAnswering) = (0, false);
    }

    void OnAnswerClick(int id, string recorded, AnswerEventHandler evnt, string rawText)
    {
        Report("dialog_answer", "answer_id", rawText);
        PlaySound(x => x.dialogClick);
        AddAnswerToHistory(recorded);
        OnAnswerSelected(id, evnt);
    }

    /// <summary>The chosen answer is seen a moment longer than the others; the talk goes on when it is gone.</summary>
    void OnAnswerSelected(int selectedAnswerId, AnswerEventHandler evnt)
    {
        _isAnswering = true;
        for (var i = 0; i < _answerCount; i++)
        {
            // Whoever clicks another one meanwhile would have said both.
            Answers[i].Close();
            var fade = Answers[i].FadeTo(0, FadeOutTime);
            if (i == selectedAnswerId)
                fade.After(ChosenStays).Then(() =>
                {
                    _isAnswering = false;
                    evnt();
                });
        }
    }

    /// <summary>A gamepad would go back to the place of what it said last, where another answer stands now, often the farewell.</summary>
    void BeginAtFirst()
    {
        if (Ui.Selected == null && Answers[0].Get<Selectable>().Exists(out var first))
            first.Select();
    }

    DialogAnswer[] FindAnswers()
    {
        var found = new List<DialogAnswer>();
        for (var i = 1; i <= MostAnswers; i++)
            if (SceneObject.Find(GetAnswerItemPath(i)).Exists(out var slot))
                found.Add(slot.GetOrAdd<DialogAnswer>());
        // Above the first answer is only what explains the window, far away.
        if (found.Count > 0 && found[0].Get<Selectable>().Exists(out var first))
            first.Up = first;
        return [.. found];
    }
}
