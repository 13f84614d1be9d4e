using System.Text.Json;
using System.Xml;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">From the folder of its bundles on, with slashes; messages and bundle names come from it.</param>
internal sealed record SourceFile(string FullPath, string Path)
{
    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>Which of its pictures is meant, where one drawing stands for several; empty otherwise.</summary>
    public string Word { get; init; } = "";

    /// <summary>Whether it lies in the other file's folder or one inside it.</summary>
    public bool LiesBelow(SourceFile other) => Path.StartsWith(other.Path[..^other.Name.Length], StringComparison.Ordinal);

    public byte[] Read() => File.ReadAllBytes(FullPath);

    public string ReadText() => File.ReadAllText(FullPath);

    /// <exception cref="ContentException"/>
    public JsonElement ReadJson()
    {
        try
        {
            return JsonElement.Parse(ReadText(), new JsonDocumentOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip, AllowDuplicateProperties = false });
        }
        catch (JsonException failure)
        {
            // The message repeats the place, with lines counted from 0.
            throw new ContentException(this, (int)(failure.LineNumber ?? 0) + 1, failure.Message.Split(" LineNumber:")[0]);
        }
    }

    /// <summary>The root element, which knows its lines.</summary>
    /// <exception cref="ContentException"/>
    public XElement ReadXml()
    {
        try
        {
            return XDocument.Load(new MemoryStream(Read()), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException failure)
        {
            throw new ContentException(this, failure.LineNumber, failure.Message);
        }
    }
}
