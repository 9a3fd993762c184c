/*
 * Holds one scalar as text: the constructors format numbers independently of culture, and the
 * typed getters inherited from JNode parse that text anew at each read.
 */
using System.Text;

namespace JSon;

/// <summary>A scalar, whatever it was written as.</summary>
public sealed class JData : JNode
{
    string? m_Data;

    public JData(string? text) => m_Data = text;

    public JData(int value) => m_Data = Text(value);

    public JData(bool value) => m_Data = Text(value);

    public JData(float value) => m_Data = Text(value);

    public JData(double value) => m_Data = Text(value);

    public JData(long value) => m_Data = Text(value);

    public override string? Value
    {
        get => m_Data;
        set => m_Data = value;
    }

    /// <summary>
    /// Numbers and flags are quoted too, so 5 is written as "5"; null is written like empty text.
    /// </summary>
    public override void SaveToString(StringBuilder builder) => JWriter.AppendQuoted(builder, m_Data ?? "");

    public override string ToString() => Compact();

    public override string ToString(string prefix) => Compact();
}
