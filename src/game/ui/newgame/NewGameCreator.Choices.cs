/*
 * Keeps what the player picks on the creation screen in fields and redraws the parts that depend
 * on it. A new face goes through Setup, which refreshes portrait, gender, name, both descriptions
 * and the figure; new clothes or a new difficulty refresh only their own parts. The world learns
 * of these choices when Apply reads the fields. Toggles choose by the name of their scene object,
 * which has to match an enum member.
 */
namespace Zelk;

/// <summary>Who the character is: a face, a name, a past, and how hard life will be.</summary>
public sealed partial class NewGameCreator
{
    /// <summary>The next face, or the one before; a name comes with it.</summary>
    public void ChangeAva(int idxDiff)
    {
        // The remainder of a negative number is negative in C#, so the count is added before a
        // second remainder. From face 0 with -1: -1, then 38, and 38 stays; from 38 with +1 it
        // comes round to 0.
        _avaIdx = (((_avaIdx + idxDiff) % _avaMaxIdx) + _avaMaxIdx) % _avaMaxIdx;
        _nameIdx = Rand.Range(0, _nameMaxIdx);
        Setup();
    }

    /// <summary>For the same face. Who holds a gamepad can't type one.</summary>
    public void NextName()
    {
        // Wraps from 37 to 0.
        _nameIdx = (_nameIdx + 1) % _nameMaxIdx;
        ShowSuggestedName();
    }

    /// <summary>
    /// Taken as typed, even blank; Apply puts a suggestion in place of a blank one. Changing the
    /// face afterwards overwrites it.
    /// </summary>
    public void SetCustomName(string name) => _playerName = name;

    public void SkipLessons(bool skip) => _skipLessons = skip;

    public void SetDifficult(Toggle toggle)
    {
        // A toggle that goes off must not count, or its name could replace the choice just made.
        if (toggle.IsOn)
            SetDifficult(toggle.SceneObject);
    }

    public void SetDifficult(SceneObject toggle) => SetDifficult(toggle.Name);

    public void SetDifficult(string name)
    {
        // A name that doesn't fit leaves the earlier choice standing.
        if (!TryRead(name, out Game.GameDifficult difficult))
            return;
        _difficult = difficult;
        UpdateDifficultDesc();
    }

    public void SetClothes(Toggle toggle)
    {
        if (toggle.IsOn)
            SetClothes(toggle.SceneObject);
    }

    public void SetClothes(SceneObject toggle) => SetClothes(toggle.Name);

    public void SetClothes(string name)
    {
        if (!TryRead(name, out BundleHUD.Bundle bundle))
            return;
        _bundle = bundle;
        ShowPortrait();
        UpdateClothesDescription();
        ShowFigure();
    }

    void Setup()
    {
        var looks = AvaProto.Find(_avaIdx);
        ShowPortrait();
        // Has to come before the clothes description, which picks its text by gender.
        _gender = AvaProto.IsWoman(looks) ? CreatureProto.GenderType.Female : CreatureProto.GenderType.Male;
        ShowSuggestedName();
        UpdateClothesDescription();
        UpdateDifficultDesc();
        ShowFigure();
    }

    /// <summary>
    /// Clothes without a past fall back to Perk.None, so the lookup still gets a condition to
    /// match.
    /// </summary>
    void ShowPortrait() => _avaImage.Sprite = AvaProto.FindPicture(_avaIdx, x => x == PastOf.GetValueOrDefault(_bundle, CharacterStats.Perk.None));

    void ShowSuggestedName()
    {
        _playerName = SuggestedName();
        _playerNameText.SetSilently(_playerName);
    }

    string SuggestedName() => AvaProto.NameFor(AvaProto.Find(_avaIdx), _nameIdx);

    void UpdateClothesDescription() => _clothesDescription.SetKeyValues(_gender == CreatureProto.GenderType.Female ? "_fm" : "", _bundle);

    void UpdateDifficultDesc() => _difficultDescription.SetKeyValues(_difficult.ToString().ToLowerInvariant());

    void ShowFigure()
    {
        if (_figure != null)
            _figure.Show(_avaIdx, _bundle);
    }

    /// <summary>
    /// Enum.TryParse is lenient: it would take " Ranger" with the space. Turning the value back
    /// into text and comparing refuses that, and the case has to match as well.
    /// </summary>
    static bool TryRead<T>(string name, out T value) where T : struct, Enum => Enum.TryParse(name, out value) && value.ToString() == name;
}
