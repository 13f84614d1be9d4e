using System.Text;

namespace Pavik.Engine;

/// <summary>A content file that is kept as it is: a text, or bytes for code that knows what they mean.</summary>
public sealed class TextAsset(string name, byte[] bytes) : Asset(name)
{
    private string? text;

    public byte[] Bytes { get; } = bytes;

    /// <summary>The bytes read as UTF-8, without a byte order mark at their beginning.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Bytes.AsSpan(3) : Bytes);

    internal static PreparedAsset PrepareText(AssetLoadContext data)
    {
        var bytes = data.Bytes.ReadAll();
        return new PreparedAsset(() => new TextAsset(data.Name, bytes), []);
    }
}
