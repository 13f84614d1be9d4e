namespace Pavik.ContentBuilder;

/// <summary>A source file that cannot be built.</summary>
internal sealed class ContentException(SourceFile file, int line, string text) : Exception(text)
{
    public ContentProblem Problem { get; } = new(file.Path, line, text);
}
