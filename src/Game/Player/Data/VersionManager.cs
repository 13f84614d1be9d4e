using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Gives rewards to players who have updated the game to a newer version.</summary>
public sealed class VersionManager
{
    private const string ClaimedKeyPrefix = "VersionReward_";

    /// <summary>The ids of the rewards that the player can take, which are rows of <see cref="VersionReward"/>.</summary>
    public List<int> versionRewards { get; } = [];

    /// <summary>Finds all rewards that the player can take. If there are any, their window opens by itself at home.</summary>
    public void CheckVerionReward()
    {
        versionRewards.Clear();
        foreach (var row in VersionRewardDictionary.GetParamList())
            if (row.versionID <= RiRodiDoruRadudu.Instance.GameVersion && row.playerVersion >= GetFirshLoginVersion() && !IsRewardClaimed(row.id))
                versionRewards.Add(row.id);
        if (versionRewards.Count > 0)
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.VersionTip, OpenUI, null, first: false);
    }

    public void OpenUI() => FerroxEntry.GetModule<UIModule>().Show<VersionRewardUI>(this);

    /// <summary>Gives the player all rewards in <see cref="versionRewards"/>.</summary>
    public void GetVersionReward()
    {
        var claimed = "";
        foreach (var id in versionRewards)
        {
            if (IsRewardClaimed(id) || VersionRewardDictionary.GetParam(id) is not { } row)
                continue;
            PlayDataControl.I.SetData(ClaimedKeyPrefix + id, 1);
            TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(row.rewards), keepPending: true);
            TempDataManager.Instance.AddTempPackages(ItemDropHelper.TransItemToNew(row.trans, useUp: true), keepPending: true);
            claimed += $"{id}_";
        }

        versionRewards.Clear();
        if (claimed.Length > 0)
            TempDataManager.Instance.ShowRewardsUI(new ItemWayInfo(ItemWay.产出_版本更新奖励, claimed));
    }

    /// <summary>The version of the game with which the player began.</summary>
    public int GetFirshLoginVersion() => CloudSaveManager.Instance.CreateVersion;

    private static bool IsRewardClaimed(int id) => PlayDataControl.I.GetData(ClaimedKeyPrefix + id) != 0;
}
