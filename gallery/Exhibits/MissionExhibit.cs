using Proj_pavik;
using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>All tracks of a mission, flown by the bot: the same moments of each wave side by side.</summary>
internal sealed class MissionExhibit(Mission[] tracks) : FlownExhibit($"Missions/{tracks[0].id / 1000}", $"{tracks[0].id}-{tracks[^1].id}")
{
    private const int SecondsBetween = 5;
    private static readonly Texture Nothing = new("nothing", 540, 960);

    public override SKSizeI Room => Sheet.Tiny;

    public static IEnumerable<MissionExhibit> All
        => from chapter in ChapterDictionary.GetParamList()
           from id in chapter.Missions
           let tracks = Enum.GetValues<MissionMode>().Select(track => MissionDictionary.GetParam(PlayDataManager.GetMissionIdByMode(id, track))).OfType<Mission>().ToArray()
           select new MissionExhibit(tracks);

    public override IEnumerable<Picture> Show(Studio studio)
    {
        var moments = new SortedDictionary<(int Wave, int Moment), Texture?[]>();
        foreach (var (track, mission) in tracks.Index())
        {
            Fly(studio, mission, report =>
            {
                var moment = (report.Wave, (int)report.SecondsOfWave / SecondsBetween);
                if (moment.Item2 == 0)
                    return;
                if (!moments.TryGetValue(moment, out var pictures))
                    moments[moment] = pictures = new Texture?[tracks.Length];
                pictures[track] ??= studio.TakePicture();
            });
        }

        return from moment in moments
               from track in Enumerable.Range(0, tracks.Length)
               select new Picture($"{tracks[track].id}", $"wave {moment.Key.Wave}, {moment.Key.Moment * SecondsBetween} s", moment.Value[track] ?? Nothing);
    }
}
