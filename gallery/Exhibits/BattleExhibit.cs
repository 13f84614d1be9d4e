using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows a battle that the bot flies, with a picture of every second and all sounds.</summary>
internal sealed class BattleExhibit(Mission mission) : FlownExhibit("Battles", $"{mission.id}")
{
    private SoundMix? sounds;

    public static IEnumerable<BattleExhibit> All => MissionDictionary.GetParamList().Select(static mission => new BattleExhibit(mission));

    public override IEnumerable<Picture> Show(Studio studio)
    {
        var pictures = new List<Picture>();
        var mix = sounds = new SoundMix();
        var trial = Fly(studio, mission, report =>
        {
            mix.Add(studio.Sounds);
            if (report.Seconds > pictures.Count)
                pictures.Add(new Picture($"{pictures.Count} s", $"wave {report.Wave}", studio.TakePicture()));
        });
        foreach (var (pilot, report) in new[] { ("The bot", trial.Bot), ("Standing still", trial.Standing), ("Never dodging", trial.Chasing) })
            if (report is not null)
                Console.WriteLine($"{pilot}, {report}");
        return pictures;
    }

    public override string? SaveSounds(string folder)
    {
        var told = sounds is null ? null : SoundFile.Save(sounds, Path.Combine(folder, $"{Name}.wav"));
        // Frees the memory of the sounds, because two minutes of sound take 40 MB.
        sounds = null;
        return told;
    }
}
