using System.Numerics;

namespace Zelk;

/// <summary>Lists what ails the player's character, and tells when something of it gets better or worse.</summary>
public sealed partial class StatusHUD : Component
{
    /// <summary>Fights leave less room: the list moves to where the radiation meter was.</summary>
    static readonly Vector2 PlaceInBattle = new(-150, 0);

    readonly StatusWords words = new();

    Template _itemPrefab = null!;
    SceneObject _items = null!;
    SceneObject? _radLevel;
    SceneObject? _radLevelVehicle;
    ItemProto? _geiger;
    ScannerProto? _scanner;

    [NonSerialized]
    int _childIndex;

    /// <summary>Who was shown last; nobody is told how somebody else fared before.</summary>
    [NonSerialized]
    int _lastPlayerID = -1;

    public static bool HasVehiclePanel => GeigerMobile.HasVehiclePanel;

    public static bool IsWorldMapView => StatusWords.InWorldView;

    public bool HasGeiger => GeigerMobile.Holds(_geiger);

    public bool HasScanner => ScannerMobile.Holds(_scanner);

    public void Reset()
    {
        _lastPlayerID = -1;
        _prevHungerLevel = _prevWeightPenaltyLevel = _prevWeakLevel = _prevDrunkLevel = _prevCureLevel = _prevAlcoLevel = _prevDrugLevel = ConditionLevel.Normal;
        _prevRadLevel = ConditionLevel.Critical;
    }

    public void Invalidate()
    {
        var cc = Game.World.PlayerCharacter;
        if (cc == null)
            return;
        if (cc.GetPathId() != _lastPlayerID)
            Reset();
        _childIndex = 0;
        ShowConditions(cc);
        ShowMeter();
        // Lines that stay are left alone, or the list would be laid out anew each time.
        for (var i = _childIndex; i < _items.Children.Count; i++)
            _items.Children[i].SetActive(false);
        words.Hero(cc);
        ScannerMobile.Switch(_scanner);
        if (Get<RectNode>().Exists(out var rect))
            rect.AnchoredPosition = Game.World.battle.InBattle ? PlaceInBattle : Vector2.Zero;
        _lastPlayerID = cc.GetPathId();
    }

    public void AddItem(ConditionLevel level, string desc, int width)
    {
        if (_childIndex == _items.Children.Count)
            _itemPrefab.Instantiate(_items);
        var line = _items.Children[_childIndex++];
        line.SetActive(true);
        var item = line.Get<StatusItem>()!;
        (item.Level, item.Width, item.Text) = (level, width, desc);
    }

    /// <summary>Lets a change rise from the character.</summary>
    public void ShowConditionPopup(CharacterComponent cc, ConditionLevel prev, ConditionLevel next, string locId, float wait)
    {
        if (prev == next || _lastPlayerID == -1)
            return;
        var color = next switch
        {
            ConditionLevel.Critical => PlayerHUD.RedWhoopColor,
            ConditionLevel.Warning => PlayerHUD.DefaultWhoopColor,
            _ => PlayerHUD.SuccessWhoopColor,
        };
        cc.WhoopPopup(Localization.Localize(locId), color, wait, 1);
    }

    void ShowMeter()
    {
        var (driving, counting) = (HasVehiclePanel, HasGeiger);
        if (_radLevelVehicle != null)
            _radLevelVehicle.SetActive(driving);
        if (_radLevel != null)
            _radLevel.SetActive(counting && !driving);
        var shown = driving ? _radLevelVehicle : counting ? _radLevel : null;
        if (shown != null && shown.Get<RectNode>().Exists(out var rect))
            AddItem(ConditionLevel.Normal, "", (int)rect.Size.X);
    }
}
