using static Zelk.InputManager;
using Action = Zelk.InputManager.Action;

namespace Zelk;

/// <summary>The two keys of an action. Each field takes the next key that is pressed.</summary>
public sealed class SettingInput : SettingControl, ILocalizedText
{
    Action inputAction;
    InputField inputFieldMain = null!;
    InputField inputFieldAlt = null!;

    public void ApplyMain() => Bind(inputFieldMain, GetCode(inputAction), SetCode);

    public void ApplyAlt() => Bind(inputFieldAlt, GetAltCode(inputAction), SetAltCode);

    public override void Save() => SaveCode(inputAction);

    public void UpdateText()
    {
        if (SceneObject.GetInChildren<Label>(inactiveToo: true).Exists(out var name))
            name.Text = Localization.Localize("settings.control." + inputAction);
    }

    /// <summary>Shows the keys that are bound now.</summary>
    public void Invalidate()
    {
        inputFieldMain.SetSilently(NameOf(GetCode(inputAction)));
        inputFieldAlt.SetSilently(NameOf(GetAltCode(inputAction)));
    }

    protected override void OnStart() => UpdateText();

    protected override void OnEnable() => Invalidate();

    void Bind(InputField field, KeyCode before, Action<Action, KeyCode> set)
    {
        var code = KeyCode.None;
        if (field.Text.Length > 0 && !Engine.Input.TryParse(field.Text, out code))
            return;
        if (code == before)
            return;
        // One key serves one action. A key that is taken away must not come back at the next start either.
        RemoveKeyCode(code == KeyCode.None ? before : code);
        set(inputAction, code);
        Dirty();
        foreach (var row in SceneObject.Parent!.GetAllInChildren<SettingInput>(inactiveToo: true))
            row.Invalidate();
        KeyName.UpdateAll();
    }

    static string NameOf(KeyCode code) => code == KeyCode.None ? "" : code.ToString();
}
