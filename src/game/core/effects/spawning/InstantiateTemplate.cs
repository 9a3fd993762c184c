using Zelk.Utils;

namespace Zelk;

/// <summary>Makes one object on demand, and takes it away again. No level has one yet: it waits for authors.</summary>
public sealed class InstantiateTemplate : Component
{
    public string templateName = "";
    public SceneObject? root;
    public ObjectEvent onCreateElement = new();
    public ObjectEvent onDestroyElement = new();

    [NonSerialized]
    SceneObject? _object;

    public void CreateElement(bool isOn)
    {
        if (!isOn)
        {
            OnElementDisabled();
            return;
        }
        var template = ResourceManager.Load<Template>(templateName, ResourceManager.EXT_TEMPLATE);
        if (template == null)
        {
            Log.Error($"'{Name}' finds no template '{templateName}'.");
            return;
        }
        _object = root == null ? template.Instantiate() : template.Instantiate(root);
        _object.Add<GameObjectStateCallback>().onDisabled += OnElementDisabled;
        onCreateElement.Raise(_object);
    }

    void OnElementDisabled()
    {
        if (_object == null)
            return;
        // Forgotten first: its end switches it off once more.
        var element = _object;
        _object = null;
        onDestroyElement.Raise(element);
        element.Destroy();
    }
}
