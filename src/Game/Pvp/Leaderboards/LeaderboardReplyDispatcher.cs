using System.Text.Json;
using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Reports the answers of leaderboards to the game, as events.</summary>
internal static class LeaderboardReplyDispatcher
{
    /// <summary>
    /// Reports the answer as an event, unless the service has failed.
    /// A failure would look like an empty leaderboard, and the player would get the week's reward for the last place.
    /// </summary>
    /// <param name="need">Returns a part that every complete answer has; null if it is missing.</param>
    /// <exception cref="JsonException">The answer is damaged.</exception>
    public static void Dispatch<T>(string name, string text, Func<T, object?> need) where T : class
    {
        if (JsonFieldSerializer.Read<IResponseData>(text) is not { code: 0 })
            return;
        var reply = JsonFieldSerializer.Read<T>(text)!;
        if (need(reply) is null)
            throw new JsonException("A member is missing.");
        MsgDispatcher.SendMessage(name, reply);
    }
}
