namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>Holds the world back until a window is closed.</summary>
    public class ShowPopupState(SceneObject popup) : WaitState
    {
        readonly SceneObject _popup = popup;

        public override void Update()
        {
            if (_popup == null || !_popup.Active)
                _owner.SetWaitState(null);
        }
    }
}
