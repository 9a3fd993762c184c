/*
 * Builds the buttons under an encounter and carries out what they stand for. InitChance turns a
 * chance into an answer, whose click either succeeds outright or goes through Try for a roll. Both
 * outcomes pass through Tell, which replaces the answers with a single button, and that button
 * leads to GoOn, which closes the encounter or enters the level. Clear has to run before a new set
 * of answers, because _answersCount numbers them.
 */
using static Zelk.EncountersProto;

namespace Zelk;

// What the party can do: try its skills, pay, fight or walk on.
public sealed partial class Encounter
{
    const int PhoneFontSize = 32;
    const int MostPercent = 99;

    SceneObject _answersContainer = null!;
    Template _answerTemplate = null!;

    [NonSerialized]
    int _answersCount;

    [NonSerialized]
    int selectedIdx;

    public void Clear()
    {
        // At once, since the next answers are counted from the first place.
        for (var i = _answersContainer.Children.Count - 1; i >= 0; i--)
            _answersContainer.Children[i].DestroyNow();
        (_answersCount, selectedIdx) = (0, 0);
    }

    public EncounterAnswer GetAnswer(int id)
    {
        var made = _answerTemplate.Instantiate(_answersContainer);
        made.SetActive(true);
        return made.Get<EncounterAnswer>()!;
    }

    public void InitAnswer(EncounterAnswer answer, string text, Action action)
    {
        if (answer == null)
            return;
        answer.SceneObject.Name = "Answer" + ++_answersCount;
        answer.text.Text = text;
        // An answer keeps only its latest action; without this, a second call would make one click
        // run both.
        answer.button.OnClick.Clear();
        answer.button.OnClick.Add(action, answer);
    }

    /// <summary>
    /// Conditions other than Money always hold. Money holds when the stack of money in the
    /// inventory counts at least _value, so having no stack fails even for a price of 0.
    /// </summary>
    public static bool HasCondition(EncounterCondition condition) =>
        condition._type != EncounterCondition.Condition.Money || Game.World.PlayerCharacter!.Character.Inventory.FindSame(Game.World.m_MoneyProto) is { } money && money.Count >= condition._value;

    public static void ApplyCondition(EncounterCondition condition)
    {
        var world = Game.World;
        if (condition._type != EncounterCondition.Condition.Money || Inventories.Money(condition._value) is not { } price)
            return;
        var caption = price.Prototype!.Caption;
        if (price.Count > 1)
            world.Msg(true, "notification.you.item.removes", caption, price.Count);
        else
            world.Msg(true, "notification.you.item.remove", caption);
        world.HUD.PlayUISound(world.HUD.m_Sounds.removeItem);
        world.PlayerCharacter!.Character.RemoveItem(price);
    }

    public void InitChance(int id, EncounterAnswer answer, EncounterChance chance, string level, bool showIntro)
    {
        var text = Localization.Localize(chance._description);
        if (chance._skill == CharacterStats.Skill.Max)
        {
            // No roll, no percentage in the text and no experience, unlike Try.
            InitAnswer(answer, text, () => ShowSuccess(chance, level, showIntro));
            return;
        }
        var percent = GetPercent(chance);
        InitAnswer(answer, $"{text} ({Localization.Localize("encounter.chance")}: {percent}%)", () => Try(chance, percent, level, showIntro));
    }

    public void ShowSuccess(EncounterChance chance, string level, bool showIntro) =>
        Tell("encounter.success", chance._success, chance._successButton, () =>
        {
            // Paid when the success text is confirmed, so a failed try costs nothing.
            ApplyCondition(chance._condition);
            GoOn(chance, chance._invert, level, showIntro);
        });

    public void ShowFail(EncounterChance chance, string level, bool showIntro) =>
        Tell("encounter.fail", chance._fail, chance._failButton, () => GoOn(chance, !chance._invert, level, showIntro));

    internal static int GetPercent(EncounterChance chance)
    {
        var world = Game.World;
        var stats = world.PlayerCharacter!.Character.Stats;
        // Luck counts only above 5. Skill 50, modifier 10 and luck 7 give 62; Expert takes off 62
        // / 5 = 12, which leaves 50, and Casual adds 37 / 3 + 5 = 17, which makes 79. For
        // Outdoorsman in a vehicle, 62 becomes 174, and the clamp cuts that to 99.
        var percent = stats.GetSkill(chance._skill) + chance._skillModify + Math.Max(0, stats.GetFinalValue(Modifier.ModifyType.Luck) - 5);
        percent += world.GetGameDifficult switch
        {
            Game.GameDifficult.Expert => -(percent / 5),
            Game.GameDifficult.Casual => ((MostPercent - percent) / 3) + 5,
            _ => 0,
        };
        if (chance._skill == CharacterStats.Skill.Outdoorsman && world.IsDriveVehicle)
            percent = (percent * 2) + 50;
        return Math.Clamp(percent, 0, MostPercent);
    }

    /// <summary>
    /// The percentage was worked out when the answer was made, so the roll uses the number that the
    /// player read. A success at 40 percent passes 30 to GainExp; at 99 the half would be 0, so
    /// experience and message are left out.
    /// </summary>
    void Try(EncounterChance chance, int percent, string level, bool showIntro)
    {
        if (Rand.Range(0, 100) > percent)
        {
            ShowFail(chance, level, showIntro);
            return;
        }
        // The bolder the try, the more there is to learn from it.
        if (100 - percent >= 2)
            Game.World.Msg(true, "notification.you.exp", Game.World.GainExp((100 - percent) / 2));
        ShowSuccess(chance, level, showIntro);
    }

    void Tell(string result, string text, string button, Action next)
    {
        Clear();
        _description.Text = GameUtils.ToStyleText($"{Localization.Localize(result)} {Localization.Localize(text)}");
        InitAnswer(GetAnswer(0), Localization.Localize(button), next);
    }

    /// <summary>
    /// With _invert false, success passes false here and the party gets by, while failure passes
    /// true and leads into the level; _invert swaps the two.
    /// </summary>
    void GoOn(EncounterChance chance, bool enters, string level, bool showIntro)
    {
        if (!enters)
        {
            Close();
            return;
        }
        if (chance._overrideEncounterType.Length > 0)
            Game.World.LastEncounterType = chance._overrideEncounterType;
        EnterLevel(level, Entrance(chance._canAttack), showIntro);
    }
}
