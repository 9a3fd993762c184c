namespace Zelk;

/// <summary>What a text over somebody's head is about. The colour follows from it.</summary>
enum Tone
{
    Plain,
    Harm,
    Warning,
    Healing,
    Success,
    Failure,
}
