using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>A battle that the bot flies, with a picture of every second.</summary>
internal sealed class BattleExhibit(Mission mission) : FlownExhibit("Battles", $"{mission.id}")
{
    public static IEnumerable<BattleExhibit> All => MissionDictionary.GetParamList().Select(static mission => new BattleExhibit(mission));

    public override IEnumerable<Picture> Show(Studio studio)
    {
        var pictures = new List<Picture>();
        var trial = Fly(studio, mission, report =>
        {
            if (report.Seconds > pictures.Count)
                pictures.Add(new Picture($"{pictures.Count} s", $"wave {report.Wave}", studio.TakePicture()));
        });
        Console.WriteLine(trial.Bot);
        return pictures;
    }
}
