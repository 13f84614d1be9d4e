namespace Pavik.ContentBuilder;

/// <summary>Thrown if a source file cannot be built. It has the line with the mistake.</summary>
internal sealed class ContentException(SourceFile file, int line, string text) : Exception(text)
{
    public ContentProblem Problem { get; } = new(file.Path, line, text);
}
