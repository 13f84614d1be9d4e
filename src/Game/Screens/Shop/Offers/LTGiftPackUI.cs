namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a surprise gift with its three rewards. Opened with the number of the gift's place.</summary>
public sealed class LTGiftPackUI : UIOrderBase
{
    public LTGiftPackUI()
    {
        Weight = 55;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private LTGiftPack? Pack => LTGiftPackControl.I.GetGiftPackByID(GetArg<int>(0));

    private Cells<LTReward> GiftRewardCells => Cells<LTReward>("Node_Reward");

    /// <summary>Shows the present state of the three rewards, and how many of them the player can still open for free.</summary>
    public void SetSomething()
    {
        if (Pack is not { } pack)
            return;
        Get("Txt_Times").SetActive(pack.FreeUnlock > 0);
        Get<Text>("Txt_Times").Content = LangText.GetFormat("LTLeftTimes", pack.FreeUnlock);
        foreach (var reward in GiftRewardCells)
            reward.ShowMySelf();
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Mistery, this);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Btn_guanbi").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
        if (Pack is not { } pack)
            return;
        PlayDataControl.I.SetData(StrConst.LTGiftPackFirstShowPrefix + pack.Id, 0);
        Get<CountdownText>("Txt_LeftTime").CountdownKey = LTGiftPackControl.GetCountdownKey(pack.Id);
        GiftRewardCells.Show(Enumerable.Range(1, LTGiftPack.RewardCount), (cell, place) => cell.SetData(pack, place));
        SetSomething();
    }
}
