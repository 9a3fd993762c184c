namespace Zelk;

/// <summary>Puts a hint on the screen. Each has a second form, which names the buttons of a gamepad.</summary>
public sealed class ShowTutorialHintNode : StateNode
{
    string prefab = "";

    public override void Start()
    {
        var path = InputManager.InputType == InputType.KeyMouse ? prefab : prefab + "_Console";
        var hint = ResourceManager.Load<Template>(path, ResourceManager.EXT_TEMPLATE);
        if (hint == null)
            Log.Error($"There is no hint '{path}'.");
        else
            hint.Instantiate();
    }

    protected override void Keys(NodeKeys keys) => keys.Text("prefab", ref prefab);
}
