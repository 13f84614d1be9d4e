using System.Text;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Keeps the preferences in memory and their file up to date.</summary>
internal sealed class PreferenceStore
{
    private const string FileName = "Preferences.json";

    private PreferenceValues? values;
    private bool isChanged;

    public PreferenceValues Values => values ??= Load();

    public void Set(string key, double value)
    {
        Delete(key);
        Values.Numbers[key] = value;
        isChanged = true;
    }

    public void Set(string key, string value)
    {
        Delete(key);
        Values.Texts[key] = value;
        isChanged = true;
    }

    public void Save()
    {
        if (isChanged)
            isChanged = !DataFiles.Write(FileName, Encoding.UTF8.GetBytes(FieldJson.Write(Values)));
    }

    private static PreferenceValues Load()
    {
        if (DataFiles.Read(FileName) is not { } content)
            return new PreferenceValues();
        try
        {
            return FieldJson.Read<PreferenceValues>(content) ?? new PreferenceValues();
        }
        catch (JsonException failure)
        {
            DataFiles.SetAside(FileName, failure.Message);
            return new PreferenceValues();
        }
    }

    private void Delete(string key) => isChanged |= Values.Numbers.Remove(key) | Values.Texts.Remove(key);
}
