namespace Zelk;

/// <summary>Marks lists of specialisations for tools that draw them in their own way.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SpecArrayAttribute : Attribute;
