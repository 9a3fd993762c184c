namespace Zelk;

/// <summary>Closes its button off while that is of no use. This one always is.</summary>
public class CanUseButtonScript : Component
{
    public virtual bool CanUse() => true;

    protected override void OnStep()
    {
        if (Get<Button>().Exists(out var button))
            button.Interactable = CanUse();
    }
}
