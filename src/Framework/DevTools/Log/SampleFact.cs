using System.Globalization;

namespace CommonGameModule.Debugger;

/// <summary>Something that is known of a line's frame.</summary>
/// <param name="Column">Whether the list shows it.</param>
/// <param name="Letters">How many it takes there.</param>
internal sealed record SampleFact(ReporterSwitch Column, GuiContent Icon, int Letters, Func<Sample, string> Write)
{
    public static SampleFact[] MakeAll(ReporterSettings settings, Images images, SceneNames scenes) =>
    [
        new(settings.ShowTime, new("", images.showTimeImage), 8, static sample => Write3(sample.Time)),
        new(settings.ShowScene, new("", images.showSceneImage), 14, sample => scenes.GetSceneName(sample.LoadedScene)),
        new(settings.ShowMemory, new("", images.showMemoryImage), 10, static sample => Write3(sample.Memory) + " mb"),
        new(settings.ShowFps, new("", images.showFpsImage), 7, static sample => sample.FpsText),
    ];

    public static string[] WriteAll(SampleFact[] facts, Sample sample) => Array.ConvertAll(facts, fact => fact.Write(sample));

    private static string Write3(float number) => number.ToString("0.000", CultureInfo.InvariantCulture);
}
