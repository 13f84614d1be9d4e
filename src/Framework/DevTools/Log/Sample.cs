namespace CommonGameModule.Debugger;

/// <summary>Data about the frame in which a log line was stored.</summary>
/// <param name="Time">Real seconds since the start.</param>
/// <param name="LoadedScene">The number of the scene, see <see cref="SceneNameIndex"/>.</param>
/// <param name="Memory">The size of the managed heap in MB.</param>
public readonly record struct Sample(float Time, byte LoadedScene, float Memory, float Fps, string FpsText)
{
    /// <summary>The memory of a sample in bytes, as the log window counts it.</summary>
    public const int MemSize = 13;
}
