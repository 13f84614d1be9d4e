using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Gives those who come back to a newer version their rewards.</summary>
public sealed class VersionManager
{
    private const string ClaimedPrefix = "VersionReward_";

    /// <summary>The rows of the rewards on offer.</summary>
    public List<int> versionRewards { get; } = [];

    /// <summary>Has the rewards come to meet the player, if there are any.</summary>
    public void CheckVerionReward()
    {
        versionRewards.Clear();
        foreach (var row in VersionRewardDictionary.GetParamList())
            if (row.versionID <= RiRodiDoruRadudu.Instance.GameVersion && row.playerVersion >= GetFirshLoginVersion() && !IsClaimed(row.id))
                versionRewards.Add(row.id);
        if (versionRewards.Count > 0)
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.VersionTip, OpenUI, null, first: false);
    }

    public void OpenUI() => FerroxEntry.GetModule<UIModule>().Show<VersionRewardUI>(this);

    /// <summary>Claims all that is on offer.</summary>
    public void GetVersionReward()
    {
        var claimed = "";
        foreach (var id in versionRewards)
        {
            if (IsClaimed(id) || VersionRewardDictionary.GetParam(id) is not { } row)
                continue;
            PlayDataControl.I.SetData(ClaimedPrefix + id, 1);
            TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(row.rewards), keepPending: true);
            TempDataManager.Instance.AddTempPackages(ItemDropHelper.TransItemToNew(row.trans, useUp: true), keepPending: true);
            claimed += $"{id}_";
        }

        versionRewards.Clear();
        if (claimed.Length > 0)
            TempDataManager.Instance.ShowRewardsUI(new ItemWayInfo(ItemWay.产出_版本更新奖励, claimed));
    }

    /// <summary>The version with which the player began.</summary>
    public int GetFirshLoginVersion() => CloudSaveManager.Instance.CreateVersion;

    private static bool IsClaimed(int id) => PlayDataControl.I.GetData(ClaimedPrefix + id) != 0;
}
