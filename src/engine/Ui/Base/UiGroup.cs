namespace Zelk.Engine;

/// <summary>Fades everything at and below its object together. It stops no input.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set; } = 1;
}
