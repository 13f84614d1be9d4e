using System.Text.Json;
using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Tells the game what a leaderboard has answered.</summary>
internal static class LeaderboardReply
{
    /// <summary>A service that fails tells nothing: whoever took that for an empty leaderboard would pay a week for the last place.</summary>
    /// <param name="need">What the answer must have.</param>
    /// <exception cref="JsonException">The answer is damaged.</exception>
    public static void Tell<T>(string name, string text, Func<T, object?> need) where T : class
    {
        if (FieldJson.Read<IResponseData>(text) is not { code: 0 })
            return;
        var reply = FieldJson.Read<T>(text)!;
        if (need(reply) is null)
            throw new JsonException("A member is missing.");
        MsgDispatcher.SendMessage(name, reply);
    }
}
