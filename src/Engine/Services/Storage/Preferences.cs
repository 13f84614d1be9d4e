namespace Pavik.Engine;

/// <summary>Small values that outlive the run, by key; written by <see cref="Save"/> and at the end of the run.</summary>
/// <remarks>A key holds either a number or a text. If it is read as the other kind, the result is the default.</remarks>
public static class Preferences
{
    private static PreferenceStore Store => Runtime.Current.Preferences;

    public static int GetInt(string key, int defaultValue = 0) => Store.Values.Numbers.TryGetValue(key, out var value) ? (int)value : defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) => Store.Values.Numbers.TryGetValue(key, out var value) ? (float)value : defaultValue;

    public static string GetText(string key, string defaultValue = "") => Store.Values.Texts.GetValueOrDefault(key) ?? defaultValue;

    public static void Set(string key, int value) => Store.Set(key, (double)value);

    public static void Set(string key, float value) => Store.Set(key, (double)value);

    public static void Set(string key, string value) => Store.Set(key, value);

    public static void Save() => Store.Save();
}
