/*
 * Flies each track of a mission and sets their pictures side by side by wave and time. The flights
 * fill a table with a row per moment and a column per track, and only when all have ended is it
 * turned into pictures.
 */
using Proj_pavik;
using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>All tracks of a mission, flown by the bot: the same moments of each wave side by side.</summary>
internal sealed class MissionExhibit(Mission[] tracks) : SimulatedBattleExhibit($"Missions/{tracks[0].id / 1000}", $"{tracks[0].id}-{tracks[^1].id}")
{
    private const int SecondsBetweenPictures = 5;
    private static readonly Texture EmptyTexture = new("nothing", 540, 960);

    public override SKSizeI MaxPictureSize => Sheet.TinyPictureSize;

    /// <summary>
    /// OfType drops tracks for which no mission was found. At least one must remain, because the
    /// exhibit's name and folder are made from the first and last.
    /// </summary>
    public static IEnumerable<MissionExhibit> All
        => from chapter in ChapterDictionary.GetParamList()
           from id in chapter.Missions
           let missions = Enum.GetValues<MissionMode>().Select(track => MissionDictionary.GetParam(PlayDataManager.GetMissionIdByMode(id, track)))
           let tracks = missions.OfType<Mission>().ToArray()
           select new MissionExhibit(tracks);

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        // Sorted by wave and then by moment, whichever track reached a moment first.
        var moments = new SortedDictionary<(int Wave, int Moment), Texture?[]>();
        foreach (var (track, mission) in tracks.Index())
        {
            ComparePilotsAndReportMetrics(studio, mission, report =>
            {
                // The cast comes before the division: 12.9 s becomes 12, then moment 2, labelled
                // "10 s". Moment 0, the first five seconds, is left out.
                var moment = (int)report.CurrentWaveSeconds / SecondsBetweenPictures;
                if (moment == 0)
                    return;
                if (!moments.TryGetValue((report.CurrentWave, moment), out var pictures))
                    moments[(report.CurrentWave, moment)] = pictures = new Texture?[tracks.Length];
                // Keeps the first picture of each moment; later frames of it take none.
                pictures[track] ??= studio.TakePicture();
            });
        }

        // A track without a picture gets the empty texture, so that each row keeps one picture per
        // track.
        return from moment in moments
               from track in Enumerable.Range(0, tracks.Length)
               select new Picture(
                   $"{tracks[track].id}", $"wave {moment.Key.Wave}, {moment.Key.Moment * SecondsBetweenPictures} s", moment.Value[track] ?? EmptyTexture);
    }
}
