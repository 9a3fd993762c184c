namespace Zelk.Engine;

/// <summary>A value that data files write as one text, such as a reference by path.</summary>
public interface ITextForm
{
    void ReadText(string text);
}
