/*
 * Runs one mission through ComparePilotsAndReportMetrics, whose callback gathers pictures and
 * sound together, so TakePictures has to come before SaveSounds, which writes the mix left in the
 * field.
 */
using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows a battle that the bot flies, with a picture of every second and all sounds.</summary>
internal sealed class BattleExhibit(Mission mission) : SimulatedBattleExhibit("Battles", $"{mission.id}")
{
    /// <summary>
    /// Null before TakePictures and again after SaveSounds, which then returns null and writes
    /// nothing.
    /// </summary>
    private SoundMix? soundMix;

    public static IEnumerable<BattleExhibit> All => MissionDictionary.GetParamList().Select(static mission => new BattleExhibit(mission));

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        var pictures = new List<Picture>();
        var mix = soundMix = new SoundMix();
        var comparison = ComparePilotsAndReportMetrics(studio, mission, report =>
        {
            // Mixed at every report, not just those that add a picture, or the sound would have
            // gaps.
            mix.MixFrame(studio.SoundCommands);
            // The count doubles as the next second due: with 3 pictures, the first report past 3 s
            // adds "3 s".
            if (report.DurationSeconds > pictures.Count)
                pictures.Add(new Picture($"{pictures.Count} s", $"wave {report.CurrentWave}", studio.TakePicture()));
        });
        var reports = new[]
        {
            ("The bot", comparison.BotReport),
            ("Standing still", comparison.StationaryReport),
            ("Never dodging", comparison.ChasingReport),
        };
        foreach (var (pilot, report) in reports)
            if (report is not null)
                Console.WriteLine($"{pilot}, {report}");
        return pictures;
    }

    public override string? SaveSounds(string folder)
    {
        var told = soundMix is null ? null : SoundFileWriter.Save(soundMix, Path.Combine(folder, $"{Name}.wav"));
        // Frees the memory of the sounds, because two minutes of sound take 40 MB.
        soundMix = null;
        return told;
    }
}
