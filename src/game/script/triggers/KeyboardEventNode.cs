namespace Zelk;

/// <summary>Goes on when a key is let go. For the left mouse button a finger will do.</summary>
public sealed class KeyboardEventNode : StateNode
{
    KeyCode keyCode = KeyCode.Escape;
    bool touched;

    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        var touches = Engine.Input.Touches.Count > 0;
        if (Engine.Input.Up(keyCode) || (keyCode == KeyCode.MouseLeft && touched && !touches))
            DoneAll(false);
        touched = touches;
    }

    protected override void Keys(NodeKeys keys) => keys.Choice("keycode", ref keyCode);
}
