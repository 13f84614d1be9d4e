using System.Text.Json;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService;

/// <summary>Reads the files that ship with the service. Damaged entries are left out, and this is logged.</summary>
internal static class ShippedFileReader
{
    /// <param name="folder">The folder; null for a service without such files.</param>
    /// <returns>The content; null if the file does not exist or cannot be read.</returns>
    public static JsonElement? ReadFile(string? folder, string name)
    {
        if (folder is null)
            return null;
        try
        {
            return JsonSerializer.Deserialize<JsonElement>(File.ReadAllBytes(Path.Combine(folder, name)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Console.Error.WriteLine($"The server cannot read '{name}', so players get nothing from this file: {failure.Message}");
            return null;
        }
    }

    public static T? ReadEntry<T>(JsonElement entry, string name) where T : class
    {
        try
        {
            return entry.Deserialize<T>(AccountJson.Options) ?? throw new JsonException("The entry is null.");
        }
        catch (JsonException failure)
        {
            Console.Error.WriteLine($"The server ignores an entry of '{name}' that it cannot read: {failure.Message}");
            return null;
        }
    }

    public static T[] ReadEntries<T>(JsonElement? list, string name) where T : class
        => list is { ValueKind: JsonValueKind.Array } entries ? [.. entries.EnumerateArray().Select(entry => ReadEntry<T>(entry, name)).OfType<T>()] : [];
}
