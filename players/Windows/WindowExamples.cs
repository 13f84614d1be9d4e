using Proj_pavik;

namespace Pavik.Players;

/// <summary>Lists how the windows of a feature open, for the gallery and the test of all windows. Each feature's class is found automatically.</summary>
public abstract class WindowExamples
{
    /// <summary>The examples, one on each line. A window may have several.</summary>
    protected abstract IEnumerable<WindowExample> All { get; }

    /// <summary>The examples of a window. A window without any is opened without arguments, once for each player.</summary>
    public static IReadOnlyList<WindowExample> GetExamplesFor(Type window)
    {
        var features = TypeCatalogue.Of(typeof(WindowExamples).Assembly).FindTypesDerivedFrom<WindowExamples>();
        var examples = features.SelectMany(static feature => ((WindowExamples)Activator.CreateInstance(feature)!).All);
        var listed = examples.Where(example => example.WindowType == window).ToArray();
        return listed.Length > 0 ? listed : [.. SamplePlayer.All.Select(player => new WindowExample(window, player, []))];
    }

    protected static WindowExample For<T>(
        SamplePlayer player, object?[]? arguments = null, Action? given = null, Action<T>? then = null, int frames = 45) where T : BaseUI
        => new(typeof(T), player, arguments ?? [], given, then is null ? null : window => then((T)window), frames);

    /// <summary>Marks the daily reward for this video as already taken today.</summary>
    protected static void MarkVideoRewardTaken(int video) => DailyDataControl.I.SetData(StrConst.VideoUseCountPrefix + video, 1);
}
