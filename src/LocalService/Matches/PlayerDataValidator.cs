/*
 * Decides whether a player's texts may be passed on: both checks go through IsJsonObject, which
 * takes a size limit and demands a JSON object at the root.
 */
using System.Text;
using System.Text.Json;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>Checks the texts that a player's game sends to the opponent's game, so that only valid texts are passed on.</summary>
internal static class PlayerDataValidator
{
    private const int MaxPlayerDataLength = 4096;
    private const int MaxEventDataLength = 256;

    private const int MinEventId = 1;
    private const int MaxEventId = 8;

    public static bool IsValidPlayerData(string text) => IsJsonObject(text, MaxPlayerDataLength);

    /// <summary>
    /// An event may have no data at all, but player data may not, since the empty string is not
    /// valid JSON.
    /// </summary>
    public static bool IsValidEvent(PlayerClientEventData told)
        => told.Id is >= MinEventId and <= MaxEventId && (told.Data.Length == 0 || IsJsonObject(told.Data, MaxEventDataLength));

    private static bool IsJsonObject(string text, int longest)
    {
        // The limit is in UTF-8 bytes: 200 letters "é" take 400 bytes and fail the event limit of
        // 256. The length test comes first because a text never has fewer bytes than chars.
        if (text.Length > longest || Encoding.UTF8.GetByteCount(text) > longest)
            return false;
        try
        {
            using var read = JsonDocument.Parse(text);
            return read.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
