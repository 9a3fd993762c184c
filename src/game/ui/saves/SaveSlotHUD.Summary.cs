/*
 * Turns a slot's stored summary into what its widget shows. Setup reads the summary, sets IsEmpty
 * and the date, switches the parts that depend on them, and then fills in either the free number
 * or, through Show, the description, statistics and portraits, with the picture last. It needs the
 * slot id and mode beforehand, and is run again after a save or removal, so both branches must
 * overwrite what the other left. The widget is active afterwards; Invalidate decides whether it
 * stays so.
 */
using System.Text;
using static Zelk.Localization;

namespace Zelk.SaveLoad;

/// <summary>What a slot holds, in words and portraits.</summary>
public sealed partial class SaveSlotHUD
{
    /// <summary>Nobody there knows the date.</summary>
    const string TRAINING_CAMP = "TrainingCamp";

    const string Portraits = "Entities/Ava/ava";

    /// <summary>
    /// Paired by position with the values in Show, so the two lists must keep the same order and
    /// length.
    /// </summary>
    static readonly string[] Statistics = ["st", "en", "ag", "in", "pe", "ch", "lk"];

    Label _locationText = null!;
    Label _dateText = null!;
    Label _emptyText = null!;
    Label? _statText;

    /// <summary>The caption of the slot's button.</summary>
    Label? _btnText;

    Picture? _avaImage;
    Graphic? _avaImageBg;
    SceneObject _avaMask = null!;

    /// <summary>The row of the party's portraits.</summary>
    SceneObject _avaTeam = null!;

    Picture[] _avaTeamImage = [];
    SceneObject _removeImage = null!;
    Graphic? _removeImageBg;

    /// <summary>For lists that have room for one line only. The first lessons have a clock but no calendar.</summary>
    public static string GetDateString(string location, long time) =>
        location == TRAINING_CAMP ? Game.GetClockByTime(time) : Game.GetDateByTime(time, Game.DayTimeFormat.ShortDayName);

    public bool Setup()
    {
        SceneObject.SetActive(true);
        _selectButton.SetActive(true);
        // A filled slot shows this button after being selected; for a free one ShowEmpty turns it
        // on again at once.
        _slotButton.SceneObject.SetActive(false);
        _mainContent.SetActive(true);
        var slot = SaveGameLogic.GetSaveGameMetaInfo(_slotId);
        (_isEmpty, ModifiedTime) = (slot.IsEmpty, slot.lastModified);
        foreach (var part in new[] { _removeImage, _avaMask, _dateText.SceneObject })
            part.SetActive(!IsEmpty);
        foreach (var frame in new[] { _removeImageBg, _avaImage, _avaImageBg })
            if (frame != null)
                frame.Enabled = !IsEmpty;
        // A free slot is as small as its number.
        _emptyText.SceneObject.SetActive(IsEmpty);
        if (_btnText != null)
            _btnText.SceneObject.SetActive(!IsEmpty);
        if (IsEmpty)
            ShowEmpty();
        else
            TryShow(slot);
        // Reached even when the summary could not be shown, since TryShow keeps the exception to
        // itself.
        LoadImage();
        return true;
    }

    /// <summary>One save that cannot be put into words must not cost the player the sight of the others.</summary>
    void TryShow(SaveGameLogic.SaveGameMeta slot)
    {
        try
        {
            Show(slot);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            _locationText.Text = Localize("saveload.damaged");
        }
    }

    void ShowEmpty()
    {
        _locationText.Text = "";
        _emptyText.Text = Game.Format(Localize("saveload.empty"), _slotId);
        _slotButton.SceneObject.SetActive(true);
        SetText(_statText, "");
        SetText(_btnText, Localize("saveload.slotsave"));
        // An empty list hides the portraits left from an earlier save in this widget.
        ShowParty([]);
    }

    void Show(SaveGameLogic.SaveGameMeta slot)
    {
        _emptyText.Text = "";
        _locationText.Text = Describe(slot);
        // Play time counts from the start of the first level and is at least one minute: 20
        // seconds are passed on as a full minute.
        _dateText.Text = Game.Format(Localize("saveload.ingame"), Game.GetDateDiffByTime(Math.Max(slot.time - FirstLevel.Begin, WorldTime.MinuteInMs)));
        SetText(_btnText, Localize(CaptionKey()));
        int[] values = [slot.strength, slot.endurance, slot.agility, slot.intelligence, slot.perception, slot.charisma, slot.luck];
        SetText(_statText, string.Concat(Statistics.Zip(values, (name, value) => Game.Format(Localize("playerinfo." + name), value))));
        // The stored number is raised by one: 0 loads the resource ending in ava1.
        if (_avaImage != null)
            _avaImage.Sprite = ResourceManager.Load<Sprite>(Portraits + (slot.ava + 1), ResourceManager.EXT_TEXTURE);
        ShowParty(slot.teamMates ?? []);
    }

    /// <summary>
    /// The special slots are matched first, so their captions ignore the mode; the other slots take
    /// theirs from it.
    /// </summary>
    string CaptionKey() => _slotId switch
    {
        0 => "saveload.quicksave",
        CircleSavesController.LevelSlot => "saveload.slotload",
        SURVIVE_SLOT_ID => "saveload.surv",
        _ => _mode == SlotMode.Load ? "saveload.slotload" : "saveload.slotsave",
    };

    static string Describe(SaveGameLogic.SaveGameMeta slot)
    {
        var text = new StringBuilder();
        text.Append(Localize("difficult.mode")).Append(Localize($"difficult.{slot.difficult}")).Append('\n');
        text.Append(Localize("saveload.name")).Append(slot.playerName).Append('\n');
        text.Append(Game.Format(Localize("saveload.level_short"), slot.level)).Append('\n');
        // Experience reads as gained/needed, such as 1200/3000, the second number worked out from
        // the level and childprodigy.
        text.Append(Localize("saveload.experience")).Append(slot.exp).Append('/').Append(Game.CalcUpLevelXP(slot.level, slot.childprodigy)).Append('\n');
        text.Append("<b>").Append(Localize("location." + slot.locationId)).Append("</b>\n");
        if (slot.locationId != TRAINING_CAMP)
            text.Append(Localize("saveload.date")).Append(Game.GetDateByTime(slot.time, Game.DayTimeFormat.NoTime)).Append('\n');
        return text.Append(Localize("saveload.time")).Append(Game.GetClockByTime(slot.time)).ToString();
    }

    void ShowParty(string[] names)
    {
        _avaTeam.SetActive(names.Length > 0);
        // Runs over the pictures, not the names: with two names and four pictures the last two are
        // cleared and hidden, and with six names the last two are dropped.
        for (var i = 0; i < _avaTeamImage.Length; i++)
        {
            _avaTeamImage[i].Sprite = i < names.Length ? HUDHelper.FindPortrait(names[i], FindPrototype(names[i])) : null;
            _avaTeamImage[i].SceneObject.SetActive(i < names.Length);
        }
    }

    /// <summary>A slot knows only the name, which people mostly share with their prototype.</summary>
    static CharacterProto? FindPrototype(string name)
    {
        // The resource is looked for before it is loaded, so a person without one yields null and
        // FindPortrait gets the name alone.
        var path = "Entities/Character/" + name;
        return ResourceManager.Has<CharacterProto>(path, ResourceManager.EXT_ASSET) ? ResourceManager.Load<CharacterProto>(path, ResourceManager.EXT_ASSET) : null;
    }

    static void SetText(Label? label, string text)
    {
        if (label != null)
            label.Text = text;
    }
}
