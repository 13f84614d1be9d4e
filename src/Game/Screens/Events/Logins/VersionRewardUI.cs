/*
 * Lists the items of all version rewards held by the VersionManager that the window was opened
 * with, and claims them together with one button, which then closes the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Gifts for players who began with an older version of the game. Opened with the <see cref="VersionManager"/> that has found the gifts.</summary>
public sealed class VersionRewardUI : UIOrderBase, IUnclaimedRewardsWindow
{
    public VersionRewardUI()
    {
        UINode = EUINode.UIWindow;
        InitUIShowState(UIShowState.Show0, UIShowState.Show0);
    }

    /// <summary>
    /// The caller must pass the manager as the first argument when it shows the window; Refresh and
    /// the claim both depend on it.
    /// </summary>
    private VersionManager Version => GetArg<VersionManager>(0)!;

    public override void Refresh()
    {
        // GetParam gives null for an unknown id, and OfType drops those nulls.
        List<VersionReward> rows = [.. Version.versionRewards.Select(VersionRewardDictionary.GetParam).OfType<VersionReward>()];
        // With several rewards, only the last row's description is shown.
        Get<Text>("TipText").Content = LangText.GetText(rows.LastOrDefault()?.Des ?? "");
        Cells<BoxRewardItem>("rewardContent").Show([.. rows.SelectMany(GetItems).Where(static item => item.Num > 0)]);
    }

    protected override void Awake()
    {
        base.Awake();
        CallOnDestroy(static () => PopUpManager.Instance.CheckPageHide(PopUpEnum.VersionTip));
        Get<Button>("BtnReward").AddClick(() =>
        {
            Version.GetVersionReward();
            CloseSelf();
        });
    }

    private static IEnumerable<UserItemData> GetItems(VersionReward row)
        => ItemDropHelper.TwoValue2Item(row.rewards).Concat(ItemDropHelper.TransItemToNew(row.trans, useUp: false));
}
