namespace Zelk;

/// <summary>A thing that does something when used: a bed, a workbench, a lamp.</summary>
public class InteractiveProto : DestructibleProto
{
    public const string InteractiveFolder = "Entities/Interactive/";

    /// <summary>Played on use.</summary>
    public TextAssetRef Interact = new();

    public bool ShowUseAnim = true;

    public bool CanUseInBattle;

    InteractType _interactType = InteractType.None;

    [Flags]
    public enum InteractType
    {
        None = 0,
        Repair = 1,
        Science = 2,
    }

    public InteractType interactType => _interactType;

    public override Template? Template => LoadTemplate(InteractiveFolder, Name, Fallback);

    public override string TemplatePath => InteractiveFolder + Name;

    public override Entity? CreateEntity() => new Interactive { Prototype = this };
}
