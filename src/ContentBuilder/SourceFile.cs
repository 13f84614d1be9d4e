using System.Xml;
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">From the folder of its bundles on, with slashes; messages and bundle names come from it.</param>
internal sealed record SourceFile(string FullPath, string Path)
{
    public string Name => System.IO.Path.GetFileName(Path);

    public byte[] Read() => File.ReadAllBytes(FullPath);

    public string ReadText() => File.ReadAllText(FullPath);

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
