namespace Ferrox;

/// <summary>Stands in the log for a text that is nobody else's business: the player's data, a token, a device's id.</summary>
/// <remarks>Given to <see cref="CLog"/> as an argument of its own, it costs nothing while the line is not written.</remarks>
public readonly struct PrivateText(string? text)
{
    public override string ToString() => text is null ? "null" : $"length={text.Length} md5={MD5Utils.MD5(text)}";
}
