namespace Proj_pavik;

/// <content>How far the player is in the campaign.</content>
public sealed partial class PlayDataManager
{
    public MissionFinishState GetMissionFinishState(int missionId) => MissionFinishState.IsLock;

    /// <summary>Never takes anything back.</summary>
    public void SetMissionFinishState(int missionId, MissionFinishState state) { }

    public void SetMissionPass(Mission mission) { }

    /// <summary>The furthest mission that the player has reached in that track.</summary>
    public int GetLastMissionIDByMode(MissionMode mode) => 0;

    /// <summary>Whether that mission is behind the player; if not, a message can say so.</summary>
    public bool CheckPassWithUnlock(int missionId, bool showMessage) => false;

    public int GetStarCount(Mission mission) => 0;

    /// <summary>The highest level that ships can have now.</summary>
    public int GetShipMaxLevel() => 0;

    /// <summary>The highest level that ships can ever have.</summary>
    public int GetShipFinalLevel() => 0;

    /// <param name="starRowId">A row of <see cref="PilotStarConfig"/>.</param>
    public int GetPilotMaxLevelByStar(int starRowId) => 0;
}
