namespace Pavik.Engine;

/// <summary>Something wrong in a content file, and what becomes of it.</summary>
internal readonly record struct ContentProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
