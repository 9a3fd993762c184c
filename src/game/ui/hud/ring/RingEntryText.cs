namespace Zelk;

/// <summary>Writes on an entry of a ring and lights up its sector under the pointer.</summary>
public abstract class RingEntryText : Component, IPointerEnter, IPointerLeave
{
    protected Label? _text;
    protected RingPart? _sector;

    public virtual void OnPointerEnter(PointerEvent e) => Light(true);

    public virtual void OnPointerLeave(PointerEvent e) => Light(false);

    protected override void OnEnable()
    {
        if (_sector != null)
            _sector.Enabled = true;
        Light(false);
    }

    /// <summary>The sector, with the signs and numbers on it.</summary>
    protected void Light(bool on)
    {
        foreach (var look in SceneObject.GetAllInChildren<IStateLook>(inactiveToo: true))
            look.Show(on ? FrameState.Highlighted : FrameState.Normal, Ui.Theme.StateTime);
    }
}
