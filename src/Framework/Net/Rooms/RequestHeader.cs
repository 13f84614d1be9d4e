/*
 * Keeps the sender's fields in static members, so the whole process shares one sender; the
 * constants are fixed, while AuthKey, GameId and PlayerId start empty and can be set at run time.
 */
namespace Ferrox.Net;

/// <summary>The facts about the sender in a request to a relay server.</summary>
public static class RequestHeader
{
    public const string Version = "1.3.2.1";
    public const string AppName = "";
    public const string Cmd = "";
    public const string Seq = "";
    public const string ClientIp = "";
    public const string ServiceIp = "";
    public const string Business = "";
    public const string AuthIp = "";
    public const int AuthType = 0;
    public const int Uid = 0;

    public static string AuthKey { get; set; } = "";

    public static string GameId { get; set; } = "";

    public static string PlayerId { get; set; } = "";
}
