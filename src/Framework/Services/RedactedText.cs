namespace Ferrox;

/// <summary>Replaces a private text in the log, such as the player's data, a token or a device's id.</summary>
/// <remarks>Pass it to <see cref="CLog"/> as a separate argument. Then its text is only built if the line is really written.</remarks>
public readonly struct RedactedText(string? text)
{
    public override string ToString() => text is null ? "null" : $"length={text.Length} md5={MD5Utils.MD5(text)}";
}
