namespace Zelk;

/// <summary>Marks a field whose flags are set one by one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EnumFlagsAttribute : Attribute;
