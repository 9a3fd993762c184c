/*
 * Puts a fresh character in the player's place while the creation screen is open. OnEnable
 * remembers the current player, instantiates the new one, loads its record, hands out points and
 * binds the views through the storage. SetOut leads to Apply, at once or by way of a question;
 * Apply commits the choices, destroys the old character and clears both references. OnDisable
 * reads those references: if the new character is still there, nobody set out, so it is destroyed
 * and the old one returns.
 */
using System.Globalization;
using Zelk.SaveLoad;
using Zelk.Utils;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// Makes up the player's character. While it is open, a new character stands in for the one behind the menu; who closes it
/// without setting out gets that one back.
/// </summary>
public sealed partial class NewGameCreator : Component
{
    const string _playerObjectName = "Player";
    /// <summary>
    /// Counts, not highest indexes: faces wrap within 0 to 38, and NextName keeps names within 0 to
    /// 37.
    /// </summary>
    const int _avaMaxIdx = 39;
    const int _nameMaxIdx = 38;

    /// <summary>What a primary statistic can be lowered to, and by how much it begins above that.</summary>
    const int Least = 1;
    const int Head = 4;

    /// <summary>
    /// Clothes that are missing here carry no past: Apply adds no perk for them, and portrait and
    /// figure are looked up with Perk.None.
    /// </summary>
    static readonly Dictionary<BundleHUD.Bundle, Perk> _bundleToPerkBinding = new()
    {
        [BundleHUD.Bundle.Stalker] = Perk.Special_Stalker,
        [BundleHUD.Bundle.Ranger] = Perk.Special_Ranger,
        [BundleHUD.Bundle.Veteran] = Perk.Special_Veteran,
        [BundleHUD.Bundle.Spec] = Perk.Special_Spec,
        [BundleHUD.Bundle.Op] = Perk.Special_Op,
    };

    readonly List<IDisposable> _subscriptions = [];

    /// <summary>Whom the views of the screen show.</summary>
    CharacterComponetStorage _storage = null!;

    string _protoPath = "";
    string _entityData = "";
    int _statPoints;
    int _skillPoints;
    int _perkPoints;
    LocText _difficultDescription = null!;
    LocText _clothesDescription = null!;
    InputField _playerNameText = null!;
    Picture _avaImage = null!;
    PdaUpgradeChanges _upgradeChanges = null!;
    /// <summary>
    /// Raised with whether the character is clever enough to set out.
    /// </summary>
    BoolEvent _startAlailabilityChanged = new();

    /// <summary>Shows in the scene whom the player has chosen.</summary>
    NewGameFigure? _figure;

    /// <summary>
    /// Set only while a character is being made. OnDisable takes a value here as the sign that the
    /// screen closed without setting out.
    /// </summary>
    [NonSerialized]
    SceneObject? _player;

    /// <summary>
    /// The player from before the screen opened, owned by this screen until Apply destroys it or
    /// OnDisable gives it back.
    /// </summary>
    [NonSerialized]
    PlayerControl? _savedPlayer;

    [NonSerialized]
    Game.GameDifficult _difficult = Game.GameDifficult.Normal;

    [NonSerialized]
    BundleHUD.Bundle _bundle;

    [NonSerialized]
    CreatureProto.GenderType _gender;

    [NonSerialized]
    int _avaIdx;

    [NonSerialized]
    int _nameIdx;

    [NonSerialized]
    string _playerName = "Player";

    [NonSerialized]
    bool _skipLessons;

    /// <summary>Each past that leaves its mark on a character.</summary>
    public static IReadOnlyDictionary<BundleHUD.Bundle, Perk> PastOf => _bundleToPerkBinding;

    /// <summary>Games with one life share one save, so a new one ends the one that is on its way.</summary>
    public void SetOut()
    {
        // Only the one-life difficulty with a save in its slot is held up; the message box then
        // gets Apply as its callback instead of it running here.
        if (_difficult == Game.GameDifficult.Survive && SaveGameLogic.SaveExist(CircleSavesController.SurviveSlot))
            Game.World.HUD.m_MsgBox.Show(Localization.Localize("exitmenu.one_life"), Apply, null, Anchor.Top);
        else
            Apply();
    }

    /// <summary>Begins with whoever was made up.</summary>
    public void Apply()
    {
        var world = Game.World;
        var character = _storage.CharacterComponent.Value!;
        // What the fields have collected reaches the world from here on. A name of nothing but
        // blanks is replaced by the suggestion for the chosen face.
        world.SetGameDifficult(_difficult);
        (world.PlayerAva, world.PlayerName) = (_avaIdx, string.IsNullOrWhiteSpace(_playerName) ? SuggestedName() : _playerName);
        if (_bundleToPerkBinding.TryGetValue(_bundle, out var past))
            world.PlayerCharacter!.Character.GetProtoStats()!.PerksObservable.Add(past);
        if (AvaProto.Find(_avaIdx).Exists(out var looks))
        {
            looks.GiveTo(character.Character);
            character.InitAppearance();
        }
        // The statistics were raised through ModifyValue on this object, so they are settled
        // before the new game is entered.
        _upgradeChanges.Apply();
        // Until here, closing the screen could still bring the old character back. With both
        // references cleared, OnDisable neither destroys the new character nor restores the one
        // that is gone.
        if (_savedPlayer is { } before)
            before.CharacterComponent.SceneObject.Destroy();
        (_savedPlayer, _player) = (null, null);
        world.SetPaused(false);
        FirstLevel.Enter(_skipLessons);
    }

    protected override void OnEnable()
    {
        var world = Game.World;
        _savedPlayer = world.Player;
        var template = ResourceManager.Load<Template>(_protoPath, ResourceManager.EXT_TEMPLATE);
        // Without a template or a player to replace, the screen shuts itself. _player is still
        // null then, so OnDisable has nothing to undo.
        if (template == null || _savedPlayer is null)
        {
            SceneObject.SetActive(false);
            return;
        }
        var old = _savedPlayer.CharacterComponent.SceneObject;
        _player = template.Instantiate(old.Position, old.Rotation);
        // The player is looked up by this object name elsewhere, so the old object gives it up
        // before the new one takes it.
        old.Name = _playerObjectName + "_cached";
        _player.Name = _playerObjectName;
        var character = _player.Get<CharacterComponent>()!;
        character.LoadEntity(_entityData);
        character.Entity!.Invalidate();
        _storage.CharacterComponent.Set(character);
        var stats = character.Character.GetProtoStats()!;
        // Set after LoadEntity, so that these amounts hold whatever the loaded record brought
        // along.
        stats.FreeStatPointsObservable.Set(_statPoints);
        stats.FreeSkillPointsObservable.Set(_skillPoints);
        world.freePerkPoints.Set(_perkPoints);
        // Relies on the primary statistics being consecutive enum values from Strength to Luck.
        // The base becomes 1 and the other 4 go in as changes, so a statistic begins at 5 and the
        // points above the base can be moved.
        for (var stat = Stat.Strength; stat <= Stat.Luck; stat++)
        {
            stats.GetBaseObservable(stat).Set(Least);
            _upgradeChanges.ModifyValue(character, stat, Head);
        }
        // The subscription follows later changes; the direct call after it settles the state for
        // the value at opening.
        _subscriptions.Add(character.Character.Stats.GetValue(Stat.Intelligence).Subscribe(CheckStartAvailability));
        CheckStartAvailability(character.Character.Stats.GetValue(Stat.Intelligence).Value);
        Setup();
    }

    protected override void OnDisable()
    {
        // Dropped first, so that settling and destroying the character below no longer reaches the
        // start button.
        foreach (var subscription in _subscriptions)
            subscription.Dispose();
        _subscriptions.Clear();
        if (_player != null)
        {
            _upgradeChanges.Apply();
            // Gives the name up before the old object takes it back; otherwise two objects would
            // bear it until the destruction is through.
            _player.Name = "removing";
            if (_savedPlayer is { CharacterComponent: var before } && before != null)
            {
                before.SceneObject.Name = _playerObjectName;
                Game.World.Player = _savedPlayer;
            }
            _player.Destroy();
        }
        (_player, _savedPlayer) = (null, null);
    }

    /// <summary>
    /// The limit itself is enough: 2 raises false, 3 raises true.
    /// </summary>
    void CheckStartAvailability(int inteligence) => _startAlailabilityChanged.Raise(inteligence >= NewGameMenu.LeastIntelligence);
}
