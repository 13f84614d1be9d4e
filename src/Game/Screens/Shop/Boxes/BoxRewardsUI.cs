namespace Proj_pavik.UI.MainMenu;

/// <summary>What has come out of boxes. Opened with their <see cref="SupplyType"/> and the <see cref="ItemWayInfo"/> of their contents.</summary>
public sealed class BoxRewardsUI : UIOrderBase
{
    public BoxRewardsUI() => Weight = 80;

    protected override void Awake()
    {
        base.Awake();
        Cells<BoxRewardItem>("RewardContent").Show(TempDataManager.Instance.GetMyTempPackages(), static (cell, package) => cell.SetData(package, showName: true));
        Get<Button>("Btn_Obtain").AddClick(() =>
        {
            TempDataManager.Instance.ObtainMyTempPackage(GetArg<ItemWayInfo>(1) ?? ItemWayInfo.Default);
            CloseSelf();
        });
    }
}
