using System.Text;

namespace Pavik.Engine;

/// <summary>A file as it is: a text, or bytes that only its reader understands.</summary>
public sealed class TextAsset(string name, byte[] bytes) : Asset(name)
{
    private string? text;

    public byte[] Bytes { get; } = bytes;

    /// <summary>The bytes read as UTF-8, without a mark at their beginning.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Bytes.AsSpan(3) : Bytes);

    internal static PreparedAsset Prepare(AssetData data)
    {
        var bytes = data.Bytes.ReadAll();
        return new PreparedAsset(() => new TextAsset(data.Name, bytes), []);
    }
}
