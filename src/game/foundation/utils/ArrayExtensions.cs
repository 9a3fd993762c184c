/*
 * Checks indexes, fills arrays with new objects and disposes of what lists hold.
 */
namespace Zelk;

public static class ArrayExtensions
{
    /// <summary>
    /// A negative index turns into a huge uint, -1 into 4294967295, so one comparison covers both
    /// ends.
    /// </summary>
    public static bool IsValidIndex<T>(this T[] array, int idx) => (uint)idx < (uint)array.Length;

    public static bool IsValidIndex<T>(this List<T> list, int idx) => (uint)idx < (uint)list.Count;

    /// <summary>Puts a new object into every place.</summary>
    public static T[] InitWithDefault<T>(this T[] array) where T : new()
    {
        for (var i = 0; i < array.Length; i++)
            array[i] = new T();
        return array;
    }

    public static void DisposeAll<T>(this List<T> list) where T : IDisposable
    {
        foreach (var item in list)
            item.Dispose();
        // Emptied so that a second call does not dispose of the same objects again.
        list.Clear();
    }

    public static void DisposeIfNotNull(this IDisposable? disposable) => disposable?.Dispose();
}
