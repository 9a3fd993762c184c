namespace Zelk;

/// <summary>A line of text that also takes characters which its typeface lacks, as every field here does: another face lends them.</summary>
public sealed class InputFieldCustom : InputField;
