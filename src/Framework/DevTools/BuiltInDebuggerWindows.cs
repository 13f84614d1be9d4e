/*
 * Builds the fixed table that pairs each built-in window with the path it is listed under. The
 * paths have two or three parts divided by slashes, and entries with the same leading parts stand
 * together. The object browser windows under Profiler/Memory share one generic class and differ
 * only in their type argument, from object down to single asset types.
 */
namespace CommonGameModule.Debugger;

/// <summary>The windows that the console always has, in the order of their tabs.</summary>
internal static class BuiltInDebuggerWindows
{
    /// <summary>
    /// Each call makes a new array with new windows, so state kept in a window from one call is not
    /// seen in those of another. The position in the array is the only record of the order, so a
    /// new entry belongs beside those with the same leading parts. The Profiler/Memory entries
    /// equal those of BuiltInWindows.Make in path, type and order, but neither method calls the
    /// other, so a change here does not reach that list.
    /// </summary>
    public static (string Path, IDebuggerWindow Window)[] CreateWindows() =>
    [
        ("Information/System", new SystemInformationWindow()),
        ("Information/Environment", new EnvironmentInformationWindow()),
        ("Information/Screen", new ScreenInformationWindow()),
        ("Information/Graphics", new GraphicsInformationWindow()),
        ("Information/Input/Summary", new InputSummaryInformationWindow()),
        ("Information/Input/Touch", new InputTouchInformationWindow()),
        ("Information/Input/Location", new InputLocationInformationWindow()),
        ("Information/Input/Acceleration", new InputAccelerationInformationWindow()),
        ("Information/Input/Gyroscope", new InputGyroscopeInformationWindow()),
        ("Information/Input/Compass", new InputCompassInformationWindow()),
        ("Information/Other/Scene", new SceneInformationWindow()),
        ("Information/Other/Path", new PathInformationWindow()),
        ("Information/Other/Time", new TimeInformationWindow()),
        ("Information/Other/Quality", new QualityInformationWindow()),
        ("Information/Other/Web Player", new WebPlayerInformationWindow()),
        ("Profiler/Summary", new ProfilerInformationWindow()),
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
        ("Other/Settings", new SettingsWindow()),
        ("Other/Operations", new OperationsWindow()),
    ];
}
