/*
 * Remembers where each text was first stored, so that TableBuilder.Store can point an equal text
 * to the same characters.
 */
namespace Zelk;

sealed class RepeatedTexts : Localization.DBOptimizator
{
    readonly Dictionary<string, int> places = [];

    public override void AddKey(char[] text, int pos, int len, int value) => places.TryAdd(new string(text, pos, len), value);

    public override bool GetKey(char[] text, int pos, int len, out int value) =>
        places.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text.AsSpan(pos, len), out value);
}
