/*
 * Wires the mode menu: Awake attaches the clicks, sets the lock covers, fills two reward lists and
 * writes the ranked score. OnWakeup repeats just the score, so covers and rewards stay as Awake
 * left them. OpenIfUnlocked therefore checks the lock again on click, while Btn_PVP leaves entry
 * to PvpMatchControl.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The menu that leads to the infinity mode and to the matches against other players.</summary>
public sealed class BetaModeUI : UIOrderBase
{
    private const float CellScale = 0.8f;

    /// <summary>
    /// These item ids are fixed in code, while the SurPvp rewards come from constSettingConfig, so
    /// the two lists are changed in different places.
    /// </summary>
    private static readonly int[] InfinityBoxIds = [1074, 1075, 1076];

    public BetaModeUI() => Weight = 30;

    public override void OnWakeup() => RefreshPvpScore();

    public override void CloseSelf()
    {
        base.CloseSelf();
        // If either the view or its UI is null, the menu still closes, without the tween.
        SpecialUIManager.Instance.SelectMissionView?.SelectMissionUI?.PlayTween(hide: false);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Infinity").AddClick(static () => OpenIfUnlocked<InfinityModelUI>(UIEnum.InfinityMode));
        Get<Button>("Btn_InfinityInfo").AddClick(static () => UIModule.Show<PlayTipUI>());
        Get<Button>("Btn_PVP").AddClick(static () => PvpMatchControl.I.EnterPvp());
        Get<Button>("Btn_PVPInfo").AddClick(static () => UIModule.Show<PvpRuleUI>());
        Get<Button>("Btn_sur").AddClick(static () => OpenIfUnlocked<SurPvpMainUI>(UIEnum.SurPvp));
        Get<Button>("Btn_SUR_PVP").AddClick(static () => UIModule.Show<CommonTipUI>([.. SurPvpMainUI.GetRuleTexts()]));

        UpdateLock(UIEnum.InfinityMode, "Node_Infinity", "Txt_NotOpenInfinity");
        UpdateLock(UIEnum.PvpMainUI, "Node_PVP", "Txt_NotOpenPvp");
        UpdateLock(UIEnum.SurPvp, "Node_SurPvp", "Txt_NotOpenSurPvp");
        ShowRewards("Content_Box", InfinityBoxIds);
        ShowRewards("Content_SurRewards", ConfigMgr.Instance.constSettingConfig.SurPvpShowReward);
        RefreshPvpScore();
    }

    private static void OpenIfUnlocked<T>(UIEnum screen) where T : BaseUI, new()
    {
        if (HomeControl.CheckJumpUI(screen, showMessage: true))
            UIModule.Show<T>();
    }

    // Covers a mode that isn't open yet, and shows the reason on the cover.
    private void UpdateLock(UIEnum screen, string block, string reason)
    {
        // True means the mode can be opened. The check is silent here because it runs for three
        // modes as the menu is built.
        Get<ShowOrHide>(block).SetState(HomeControl.CheckJumpUI(screen, showMessage: false));
        Get<Text>(reason).Content = HomeScreens.GetLockReason(screen);
    }

    private void ShowRewards(string content, int[] items) => Cells<BoxRewardItem>(content, "BoxRewardItem").Show(items, static (cell, item) =>
    {
        // The amount of 1 just fills the record; the next line hides the number.
        cell.SetData(new UserItemData(item, 1), showName: false);
        cell.SetNumTxtVisible(false);
        cell.transform.LocalScale = new Vector3(CellScale);
    });

    private void RefreshPvpScore()
    {
        var score = PvpMatchControl.RankScoreOrDefault;
        Get<Text>("Text_pvpScore").Content = LangText.GetFormat("Beta_Score", score);
        // Without a matching rank, the image keeps its previous picture although the score text
        // has already changed.
        if (PvpRankConfig.FindByScoreOrLast(score) is { } rank)
            Get<Image>("Img_pvpRank").SetSpriteAuto(rank.Icon);
    }
}
