/*
 * Decides whether player data and event texts are acceptable; the two public checks differ in
 * their limits and share IsObject for size and JSON form.
 */
using System.Text;
using System.Text.Json;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>Checks the texts that a player's game sends to the opponent's game, so that only valid texts are passed on.</summary>
internal static class PlayersText
{
    private const int LongestPlayerData = 4096;
    private const int LongestEventData = 256;

    private const int FirstEvent = 1;
    private const int LastEvent = 8;

    public static bool IsPlayerData(string text) => IsObject(text, LongestPlayerData);

    /// <summary>
    /// The id must lie from 1 to 8, so 0 and 9 fail whatever the data is; empty data skips the JSON
    /// check.
    /// </summary>
    public static bool IsEvent(PlayerClientEventData told)
        => told.Id is >= FirstEvent and <= LastEvent && (told.Data.Length == 0 || IsObject(told.Data, LongestEventData));

    private static bool IsObject(string text, int longest)
    {
        // Both tests run before parsing, so an oversized text is never parsed. Exactly the limit
        // still passes.
        if (text.Length > longest || Encoding.UTF8.GetByteCount(text) > longest)
            return false;
        try
        {
            using var read = JsonDocument.Parse(text);
            // Well-formed JSON with another root, such as [1] or null, is refused too.
            return read.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
