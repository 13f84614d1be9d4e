using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>A message as the log may show it: without what would let a reader log in as the player. Made only if it is written.</summary>
internal sealed partial class MessageText(IMessage message)
{
    /// <summary>Tells the lines about messages from all others.</summary>
    public static readonly Color Color = new(1, 235 / 255f, 4 / 255f);

    public override string ToString() => Secrets.Replace(message.ToString() ?? "", """
        "$1": "***"
        """);

    // The ext of a login names the device, and a guest is whoever has that name.
    [GeneratedRegex("""
        "(token|param|ext|userId)": "(?:[^"\\]|\\.)*"
        """)]
    private static partial Regex Secrets { get; }
}
