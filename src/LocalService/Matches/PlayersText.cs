using System.Text;
using System.Text.Json;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>Tells what one player's game may send to another's from what no game writes.</summary>
internal static class PlayersText
{
    private const int LongestPlayerData = 4096;
    private const int LongestEventData = 256;

    private const int FirstEvent = 1;
    private const int LastEvent = 8;

    public static bool IsPlayerData(string text) => IsObject(text, LongestPlayerData);

    public static bool IsEvent(PlayerClientEventData told)
        => told.Id is >= FirstEvent and <= LastEvent && (told.Data.Length == 0 || IsObject(told.Data, LongestEventData));

    private static bool IsObject(string text, int longest)
    {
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
