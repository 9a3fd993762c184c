namespace Zelk;

/// <summary>Marks something in a level that can be talked to.</summary>
public sealed class DialogComponent : EntityComponent;
