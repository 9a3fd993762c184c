namespace JSon;

/// <summary>Records repeat the same keys and small numbers thousands of times: each is made once.</summary>
sealed class SharedTexts
{
    const int Longest = 24;

    readonly string?[] known = new string?[1024];

    public string Get(ReadOnlySpan<char> text)
    {
        if (text.Length is 0 or > Longest)
            return text.ToString();
        var hash = (uint)text.Length;
        foreach (var letter in text)
            hash = (hash * 31) + letter;
        ref var place = ref known[hash & 1023];
        return place is not null && text.SequenceEqual(place) ? place : place = text.ToString();
    }
}
