namespace Pavik.Engine;

/// <summary>A mistake in a content file: where it is, what is wrong, and what the game does about it.</summary>
internal readonly record struct ContentProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
