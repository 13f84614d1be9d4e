/*
 * Builds a table of memory windows alone, each paired with its path under Profiler/Memory: a
 * summary first, then one generic window per object type.
 */
namespace CommonGameModule.Debugger;

/// <summary>The windows that the console always has, in the order of their tabs.</summary>
internal static class BuiltInWindows
{
    /// <summary>
    /// Every call creates new windows, separate from those of BuiltInDebuggerWindows.CreateWindows,
    /// which lists the same paths and types itself. An entry added here therefore does not appear
    /// there.
    /// </summary>
    public static (string Path, IDebuggerWindow Window)[] Make() =>
    [
        ("Profiler/Memory/总览", new RuntimeMemorySummaryWindow()),
        ("Profiler/Memory/All", new RuntimeMemoryInformationWindow<object>()),
        ("Profiler/Memory/贴图", new RuntimeMemoryInformationWindow<Texture>()),
        ("Profiler/Memory/Mesh", new RuntimeMemoryInformationWindow<Mesh>()),
        ("Profiler/Memory/材质", new RuntimeMemoryInformationWindow<Material>()),
        ("Profiler/Memory/Shader", new RuntimeMemoryInformationWindow<Shader>()),
        ("Profiler/Memory/动画", new RuntimeMemoryInformationWindow<AnimationClip>()),
        ("Profiler/Memory/音频", new RuntimeMemoryInformationWindow<AudioClip>()),
        ("Profiler/Memory/Font", new RuntimeMemoryInformationWindow<Font>()),
        ("Profiler/Memory/Text", new RuntimeMemoryInformationWindow<TextAsset>()),
        ("Profiler/Memory/序列化", new RuntimeMemoryInformationWindow<DataAsset>()),
    ];
}
