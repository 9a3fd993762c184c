/*
 * Keeps the running effects of a character in an observable list and finds or removes them by
 * prototype or when done.
 */
namespace Zelk;

public sealed partial class Character
{
    public EffectsList Effects { get; } = new();

    public void ClearAnyEffects()
    {
        Effects.Clear();
        // Blindness and panic are kept outside the list, so clearing it doesn't reset them.
        BlindLeft.Set(0);
        PanicLeft = 0;
    }

    public void RemoveFinishedEffects()
    {
        // Goes backwards so that a removal doesn't shift unchecked entries; the test against Count
        // covers a list that shrank by more than one.
        for (var i = Effects.Count - 1; i >= 0; i--)
            if (i < Effects.Count && Effects[i].Done)
                Effects.RemoveAt(i);
    }

    public bool HasEffect(EffectProto effectProto)
    {
        foreach (var effect in Effects)
            if (effect.Proto == effectProto)
                return true;
        return false;
    }

    public void RemoveEffect(EffectProto effectProto)
    {
        for (var i = Effects.Count - 1; i >= 0; i--)
            if (i < Effects.Count && Effects[i].Proto == effectProto)
                Effects.RemoveAt(i);
    }

    /// <summary>Two of a kind run at once at most: a third takes the place of the first.</summary>
    public void RemoveFirstEffectIfNotAloneSame(Effect effect)
    {
        var first = -1;
        for (var i = 0; i < Effects.Count; i++)
        {
            if (Effects[i].Proto != effect.Proto)
                continue;
            if (first >= 0)
            {
                // With A1, B, A2 in the list and A3 of the same kind coming, this leaves B, A2,
                // A3.
                Effects.RemoveAt(first);
                break;
            }
            first = i;
        }
        Effects.Add(effect);
    }

    public sealed class EffectsList : ObservableList<Effect>;
}
