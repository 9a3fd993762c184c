namespace Zelk;

/// <summary>Asks for a language by its code in capitals.</summary>
public sealed class IsActiveLanguageNode : StateNode
{
    string lang = "";

    public override void Start() => Done(Localization.GetDetectLanguage().ToUpperInvariant() == lang);

    protected override void Keys(NodeKeys keys) => keys.Text("lang", ref lang);
}
