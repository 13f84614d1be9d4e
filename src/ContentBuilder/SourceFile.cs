using System.Text.Json;
using System.Xml;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">The path below the folder of bundles, with forward slashes. It is used in messages, and for the names of bundles.</param>
internal sealed record SourceFile(string FullPath, string Path)
{
    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>If one drawing becomes several pictures (data-each), the word of this picture; otherwise empty.</summary>
    public string VariantWord { get; init; } = "";

    /// <summary>Whether this file is in the same folder as the other one, or in a subfolder.</summary>
    public bool IsInFolderOf(SourceFile other) => Path.StartsWith(other.Path[..^other.Name.Length], StringComparison.Ordinal);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);

    public string ReadText() => File.ReadAllText(FullPath);

    /// <exception cref="ContentException"/>
    public JsonElement ReadJson()
    {
        try
        {
            return JsonElement.Parse(ReadText(), new JsonDocumentOptions
            {
                AllowTrailingCommas = true,
                CommentHandling = JsonCommentHandling.Skip,
                AllowDuplicateProperties = false,
            });
        }
        catch (JsonException failure)
        {
            // The rest of .NET's message is the position with lines counted from 0. It is cut off, because the problem has its own line number.
            throw new ContentException(this, (int)(failure.LineNumber ?? 0) + 1, failure.Message.Split(" LineNumber:")[0]);
        }
    }

    /// <summary>Reads the file as XML. The elements know their line numbers.</summary>
    /// <exception cref="ContentException"/>
    public XElement ReadXml()
    {
        try
        {
            return XDocument.Load(new MemoryStream(ReadBytes()), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException failure)
        {
            throw new ContentException(this, failure.LineNumber, failure.Message);
        }
    }
}
