namespace Zelk.Engine;

/// <summary>Lower numbers are created, enabled and started first when several components begin together. 0 is usual.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
