using System.Numerics;

namespace Zelk;

/// <summary>Folds and opens the list of what lies around, at the cost of the backpack's height.</summary>
public class GroundToggle : Component
{
    protected Toggle _groundToggle = null!;
    protected BackpackHUD _backpackGround = null!;
    protected BackpackHUD _backpack = null!;

    /// <summary>Seen while the list is folded.</summary>
    protected Graphic? _checImage;

    protected RectNode _backpackRect = null!;
    protected RectNode _ground = null!;
    protected RectNode? _graundTabBg;

    /// <summary>What is left to the backpack while the list is open.</summary>
    protected float _heightCoeff = 0.65f;

    protected float _graundTabBgActiv;
    protected float _graundTabBgNotActiv;

    /// <summary>The list slides out from below instead of lying there always.</summary>
    protected bool isPhone;

    [NonSerialized]
    protected Vector2 _defaultSize;

    [NonSerialized]
    protected Vector2 _defaultGroundPos;

    /// <summary>How far the list slides.</summary>
    protected virtual float Rise => _ground.Size.Y;

    protected virtual bool Slides => isPhone;

    public void Open()
    {
        _backpackRect.SetHeight(Slides ? _defaultSize.Y - Rise : _defaultSize.Y * _heightCoeff);
        if (Slides)
            _ground.AnchoredPosition = _defaultGroundPos + new Vector2(0, Rise);
        _backpack.InvalidateSizeBound();
    }

    public void Close()
    {
        if (Slides)
            _ground.AnchoredPosition = _defaultGroundPos;
        _backpackRect.Size = _defaultSize;
    }

    public void SetToggle(bool onToggle)
    {
        _groundToggle.IsOn = onToggle;
        ShowCheck();
    }

    public void ActiveitGround()
    {
        if (_groundToggle.IsOn)
            Open();
        else
            Close();
        ShowCheck();
    }

    public void ChangeBgHeight()
    {
        if (Slides && _graundTabBg != null)
            _graundTabBg.SetHeight(_groundToggle.IsOn ? _graundTabBgActiv : _graundTabBgNotActiv);
    }

    /// <summary>The first thing to lie there opens the list. Who folds a longer one wants it folded.</summary>
    public void OnBackpackItemAdded(InventorySlot slot, BackpackHUD backpack)
    {
        if (_groundToggle.IsOn)
        {
            _backpackGround.OnItemAdded -= OnBackpackItemAdded;
            return;
        }
        Open();
        SetToggle(true);
    }

    protected override void OnCreate() => (_defaultSize, _defaultGroundPos) = (_backpackRect.Size, _ground.AnchoredPosition);

    protected override void OnEnable() => _backpackGround.OnItemAdded += OnBackpackItemAdded;

    protected override void OnDisable()
    {
        _backpackGround.OnItemAdded -= OnBackpackItemAdded;
        Close();
        SetToggle(false);
    }

    void ShowCheck()
    {
        if (_checImage != null)
            _checImage.Enabled = !_groundToggle.IsOn;
    }
}
