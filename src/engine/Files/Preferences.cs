/*
 * Gives static access to the PreferenceStore of the current application, so that callers need no
 * reference to it. What is set here stays in memory until Flush or the end of the application.
 */
namespace Zelk.Engine;

/// <summary>The running application's stored settings.</summary>
public static class Preferences
{
    /// <summary>
    /// Looked up at each call and not kept, so that it follows App.Current.
    /// </summary>
    static PreferenceStore Store => App.Current.Get<PreferenceStore>();

    public static bool Has(string key) => Store.Has(key);

    public static string GetText(string key, string otherwise = "") => Store.Get(key, otherwise);

    public static int GetInt(string key, int otherwise = 0) => Store.Get(key, otherwise);

    public static float GetFloat(string key, float otherwise = 0) => Store.Get(key, otherwise);

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void Set(string key, int value) => Store.Set(key, value);

    public static void Set(string key, float value) => Store.Set(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void Flush() => Store.Flush();
}
