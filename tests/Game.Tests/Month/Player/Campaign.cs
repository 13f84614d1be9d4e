using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>How players go on with the campaign: wherever the next mission asks for least.</summary>
internal static class Campaign
{
    private static readonly MissionMode[] Tracks = Enum.GetValues<MissionMode>();

    private static PlayDataManager Progress => PlayDataManager.Instance;

    private static SelectMissionUI? Panel => Runtime.Current.Scenes.FindComponent<SelectMissionView>()?.SelectMissionUI;

    /// <summary>The next mission of each track that is open and not won yet.</summary>
    public static IEnumerable<Mission> Next
        => Tracks.Select(static track => MissionDictionary.GetParam(Progress.GetLastMissionIDByMode(track))).OfType<Mission>().Where(static mission => Progress.GetMissionFinishState(mission.id) == MissionFinishState.Unlock);

    /// <summary>The track to change to first, if the call is to fly a mission that is harder than another one.</summary>
    public static Call? FindEasierTrack(Call call)
    {
        if (Panel is not { } panel || call.Target != panel.ConfirmButton.SceneObject || Next.MinBy(static mission => mission.Recpower) is not { } easiest || panel.CurrentMission?.id == easiest.id)
            return null;
        var toggles = new[] { panel.tog_simple, panel.tog_hard, panel.tog_nightmare };
        var track = Array.Find(Tracks, track => Progress.GetLastMissionIDByMode(track) == easiest.id);
        return Calls.Reach(new Call(CallKind.Step, toggles[(int)track].SceneObject));
    }
}
