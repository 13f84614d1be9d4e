/*
 * Loads the preferences at the first use of Values, changes them only in memory, and rewrites the
 * whole file when Save finds a change.
 */
using System.Text;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Keeps the preferences in memory and their file up to date.</summary>
internal sealed class PreferenceStore
{
    private const string FileName = "Preferences.json";

    private PreferenceValues? values;
    private bool hasUnsavedChanges;

    public PreferenceValues Values => values ??= Load();

    public void Set(string key, double value)
    {
        // Clears the key in both dictionaries, so that an older text does not stay beside the new
        // number.
        Delete(key);
        Values.Numbers[key] = value;
        hasUnsavedChanges = true;
    }

    public void Set(string key, string value)
    {
        Delete(key);
        Values.Texts[key] = value;
        hasUnsavedChanges = true;
    }

    public void Save()
    {
        // A failed write returns false, which keeps the flag set, so the next call tries again.
        if (hasUnsavedChanges)
            hasUnsavedChanges = !DataFiles.Write(FileName, Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(Values)));
    }

    private static PreferenceValues Load()
    {
        if (DataFiles.Read(FileName) is not { } content)
            return new PreferenceValues();
        try
        {
            return JsonFieldSerializer.Read<PreferenceValues>(content) ?? new PreferenceValues();
        }
        catch (JsonException failure)
        {
            DataFiles.Quarantine(FileName, failure.Message);
            return new PreferenceValues();
        }
    }

    /// <summary>
    /// The single | runs both removals; || would skip the texts once the key was found among the
    /// numbers.
    /// </summary>
    private void Delete(string key) => hasUnsavedChanges |= Values.Numbers.Remove(key) | Values.Texts.Remove(key);
}
