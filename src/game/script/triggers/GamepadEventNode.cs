namespace Zelk;

/// <summary>Goes on when a button of the gamepad is let go.</summary>
public sealed class GamepadEventNode : StateNode
{
    InputManager.GamepadAction action = InputManager.GamepadAction.B;

    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        if (InputManager.GetKeyUp(action))
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Choice("action", ref action);
}
