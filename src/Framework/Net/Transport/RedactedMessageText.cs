using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>
/// The text of a message for the log, without the values with which a reader could log in as the player.
/// It is only built if the line is written.
/// </summary>
internal sealed partial class RedactedMessageText(IMessage message)
{
    /// <summary>The colour of log lines about messages.</summary>
    public static readonly Color LogColor = new(1, 235 / 255f, 4 / 255f);

    public override string ToString() => SecretFieldPattern.Replace(message.ToString() ?? "", """
        "$1": "***"
        """);

    // The values of these fields are hidden in the log. "ext" has the device's id, with which anybody could log in as this device's tourist.
    [GeneratedRegex("""
        "(token|param|ext|userId)": "(?:[^"\\]|\\.)*"
        """)]
    private static partial Regex SecretFieldPattern { get; }
}
