namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that offers buffs. The battle waits until the player takes a buff or leaves the offer.</summary>
public sealed class BattleBuffUI : UIOrderBase
{
    /// <summary>The key of a value in <see cref="PlayDataControl"/>, which is 1 once the player has seen an offer.</summary>
    public const string HasBeenShownKey = "FirstShowBattleBuffUI";

    private const string CollectorTitleKey = "BattleBuff1";
    private const int MaxDisplayedBuffs = 6;

    /// <summary>Whether the offer is still open. A video that ends after a buff was taken brings nothing more.</summary>
    internal static bool IsOfferOpen => UIModule.GetUI<BattleBuffUI>() is not null;

    private static BattleBuffControl BattleBuffControl => BattleBuffControl.I;

    private static string OfferReportText => string.Concat(BattleBuffControl.SelectIds.Select(static (id, place) => $"p{place}: {id} "));

    public override void CloseSelf()
    {
        base.CloseSelf();
        MsgDispatcher.SendMessage(MyGlobalEventType.ScreenDark, true);
    }

    public override void Dispose()
    {
        base.Dispose();
        UIModule.GetUI<BattlePlayerStateUI>()?.SetBFInfoState(false);
    }

    /// <summary>Updates the buttons: if a new day has begun, the player may take buffs without a video again.</summary>
    public override void OnWakeup()
    {
        foreach (var cell in Cells<BFItem>("Content"))
            cell.RefreshSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(OnSkipClick);
        Get<BtnVideo>("ObtainAll").newAddVideoPlayCallBack(OnObtainAllResult);
        Get<BtnVideo>("ObtainAll").UpdateVisibility(BattleBuffControl.FreeType);
        // The player can't leave the very first offer while there is a free buff in it.
        Get("Btn_Close").SetActive(!Get("ObtainAll").ActiveSelf && !(TryMarkAsShown() && BFItem.IsFree && BattleBuffControl.SelectIds.Count > 0));
        UIModule.GetUI<BattlePlayerStateUI>()?.SetBFInfoState(true);
        BannerADControl.I.TryShowDuringWindow(this);
        BuildOffer();
        ShowTakenBuffs(StageDataManager.BattleBuffSelected);
    }

    private static bool TryMarkAsShown()
    {
        if (PlayDataControl.I.GetData(HasBeenShownKey) != 0)
            return false;
        PlayDataControl.I.SetData(HasBeenShownKey, 1);
        return true;
    }

    private void BuildOffer()
    {
        Get<UILangText>("Txt_Title").Key = BattleBuffControl.key;
        Get<LargeDrawing>("Seller").Show(BattleBuffControl.key == CollectorTitleKey ? "People/Collector" : "Pilots/Bo");
        Get<Animator>("animator").SetTrigger(BattleBuffControl.ShowBox ? "BFShow" : "BFShow1");
        var best = BattleBuffControl.GetRecommondIndex();
        var canHaveAll = Get("ObtainAll").ActiveSelf && Get<BtnVideo>("ObtainAll").IsFree;
        Cells<BFItem>("Content").Show(BattleBuffControl.SelectIds.Index(), (cell, buff) =>
        {
            cell.SetData(buff.Item);
            cell.SetRecommondState(buff.Index == best, canHaveAll);
        });
    }

    /// <summary>Shows the buffs that the player has already taken. If there isn't room for all of them, it shows the latest.</summary>
    private void ShowTakenBuffs(List<int> taken)
    {
        Get("OnBoard").SetActive(taken.Count > 0);
        var latest = taken[Math.Max(0, taken.Count - MaxDisplayedBuffs)..];
        Cells<Image>("Taken").Show(latest, static (icon, buff) => icon.SetSpriteAuto(BattleBuffDictionary.GetParam(buff)?.Icon));
    }

    private void OnSkipClick()
    {
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivityReward, ActivityType.BattleBuff, $"{StageConstData.C_Stage?.id}", OfferReportText, $"{StageConstData.ModelID}");
        BattleBuffControl.HideBattleBuffUI();
    }

    private void OnObtainAllResult(bool isWatched)
    {
        if (!isWatched || !IsOfferOpen)
            return;
        foreach (var cell in Cells<BFItem>("Content"))
            cell.ObtainBuff();
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivityStart, ActivityType.BattleBuff, $"{StageConstData.C_Stage?.id}",
            $"{StageConstData.GetStageData(StrConst.CurrentWaveIndex)}_{OfferReportText}");
        BattleBuffControl.HideBattleBuffUI();
    }
}
