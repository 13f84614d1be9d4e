using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>One kind of data about the frame of a log line, such as its time or memory, and how the log window shows it.</summary>
/// <param name="ColumnSwitch">The setting that tells whether the list has a column for these data.</param>
/// <param name="WidthInLetters">The width of the column in letters.</param>
internal sealed record SampleFact(ReporterSwitch ColumnSwitch, GuiContent Icon, int WidthInLetters, Func<Sample, string> GetText)
{
    public static SampleFact[] CreateAll(ReporterSettings settings, Images images, SceneNameIndex scenes) =>
    [
        new(settings.ShowTime, new("", images.showTimeImage), 8, static sample => FormatThreeDecimals(sample.Time)),
        new(settings.ShowScene, new("", images.showSceneImage), 14, sample => scenes.GetSceneName(sample.LoadedScene)),
        new(settings.ShowMemory, new("", images.showMemoryImage), 10, static sample => FormatThreeDecimals(sample.Memory) + " mb"),
        new(settings.ShowFps, new("", images.showFpsImage), 7, static sample => sample.FpsText),
    ];

    public static string[] GetSampleTexts(SampleFact[] facts, Sample sample) => Array.ConvertAll(facts, fact => fact.GetText(sample));

    private static string FormatThreeDecimals(float number) => number.ToString("0.000", CultureInfo.InvariantCulture);
}
