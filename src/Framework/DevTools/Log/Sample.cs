namespace CommonGameModule.Debugger;

/// <summary>The frame in which a line was stored.</summary>
/// <param name="Time">Real seconds since the start.</param>
/// <param name="LoadedScene">The scene's place among the content's.</param>
/// <param name="Memory">Of the managed heap, in MB.</param>
public readonly record struct Sample(float Time, byte LoadedScene, float Memory, float Fps, string FpsText)
{
    /// <summary>The bytes that one counts for in the log's budget.</summary>
    public const int MemSize = 13;
}
