namespace Zelk;

/// <summary>Goes on when a key is let go.</summary>
public sealed class KeyboardEventNode : StateNode
{
    KeyCode keyCode = KeyCode.Escape;

    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        if (Engine.Input.Up(keyCode))
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Choice("keycode", ref keyCode);
}
