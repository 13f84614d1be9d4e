namespace Proj_pavik;

/// <summary>The player's pilots: who there is, how they grow and who flies.</summary>
public sealed partial class PilotControl : RichControlBase<PilotControl>
{
    public OrderedDictionary<int, UserPilotData> GetAllPilot() => UserDataManager.Instance.RunTimeData.UserPilotDic;

    public UserPilotData? GetPilotData(int pilotId) => GetAllPilot().GetValueOrDefault(pilotId);

    /// <summary>A pilot whom the player has already comes as something else.</summary>
    public void UnlockPilot(int pilotId, int star, int level) { }
}
