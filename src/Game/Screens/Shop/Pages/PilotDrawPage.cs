using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The page where the player draws pilots at random, once or ten times together.
/// One draw a day is free; others cost diamonds or letters (an item).
/// </summary>
public sealed class PilotDrawPage : ShopPage
{
    private const UniversalDrawType DrawType = UniversalDrawType.Activity_Pilot;
    private const int LetterItemId = 3004;
    private const int DrawsAtOnce = 10;

    // After so many draws, the player gets an extra reward. There are two of these rewards, which alternate.
    private const int DrawsPerMilestone = 25;

    private const float FreeTimeRefreshSeconds = 0.5f;
    private const float FirstTurnDelaySeconds = 0.25f;
    private const float TurnIntervalSeconds = 0.12f;
    private const float RewardDelaySeconds = 2.1f;
    private const float ButtonDelaySeconds = 0.4f;

    private bool isDrawing;

    private static UniversalDrawControl UniversalDrawControl => UniversalDrawControl.I;

    private static PilotControl PilotControl => PilotControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    private static int OwnedLetterCount => UserItemControl.I.GetItemNum(LetterItemId);

    public override void Refresh()
    {
        RefreshDrawButtons();
        RefreshDrawProgress();
    }

    public override void OnWakeup()
    {
        // If a draw is under way, the game first shows what it has brought.
        if (!isDrawing)
            GiveMilestoneRewards();
        Refresh();
    }

    protected override void Awake()
    {
        ShowMilestoneReward("Btn_Reward1", 0);
        ShowMilestoneReward("Btn_Reward2", 1);
        Get<Button>("Btn_DrawOnce").AddClick(() => Draw(1));
        Get<Button>("Btn_DrawTen").AddClick(() => Draw(DrawsAtOnce));
        Get<Button>("Btn_DrawInfo").AddClick(
            static () => FerroxEntry.GetModule<UIModule>().Show<RuleUI>(UniversalDrawControl.GetOrignalDrawConfig(DrawType)?.TipId ?? 0));
        Get<Button>("Btn_Pack").AddClick(static () => FerroxEntry.GetModule<UIModule>().Show<PilotStoreUI>());
        Listen(MyGlobalEventType.CD_PilotFree, _ => RefreshDrawButtons());
        Run(UpdateFreeTimePeriodically());
    }

    private static UserItemData GetMilestoneReward(int place) => TempDataManager.SplitRewards(Constants.PilotDrawReward).ElementAtOrDefault(place);

    /// <summary>
    /// Returns the price: letters if the player has enough, diamonds if there are none,
    /// otherwise the letters and the price of those that are missing.
    /// </summary>
    private static UserItemData[] GetPrice(int count)
    {
        if (OwnedLetterCount == 0)
            return [new UserItemData(Currency.Diamonds, count == 1 ? Constants.PilotBoxDiamond : Constants.PilotBoxDiamondTen)];
        if (OwnedLetterCount >= count)
            return [new UserItemData(LetterItemId, count)];
        var missingLettersPrice = UserItemControl.GetPrice(STRItemDictionary.GetParam(LetterItemId)!, count - OwnedLetterCount);
        return [new UserItemData(LetterItemId, OwnedLetterCount), missingLettersPrice];
    }

    private bool TryPayOrOfferLetters(int count)
    {
        if (GetPrice(count) is [var price])
            return UserItemControl.I.TryUseItem(ItemWayInfo.Default, price, showLack: true);
        FerroxEntry.GetModule<UIModule>().Show<BuyTipUI>(LetterItemId, (Action<int, int>)((_, _) => Draw(count)), 1, count - OwnedLetterCount);
        return false;
    }

    private static (int Rarity, bool IsGuaranteed) GetRarityAndGuarantee(UserItemData answer)
        => (STRItemDictionary.GetParam(answer.ID)?.Rate ?? 0, UniversalDrawControl.GetDrawGuarenteeState(DrawType, [answer]).IsSmall);

    private static void GiveMilestoneRewards()
    {
        var calls = UniversalDrawControl.GetDrawCount(DrawType);
        var given = PlayDataControl.I.GetData(StrConst.PilotDrawRewardClaimNum);
        var rewards = new List<UserItemData>();
        for (; calls >= DrawsPerMilestone * (given + 1); given++)
            rewards.Add(GetMilestoneReward(given % 2));
        if (rewards.Count == 0)
            return;
        PlayDataControl.I.SetData(StrConst.PilotDrawRewardClaimNum, given);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_装备宝箱_进度, tips: LangText.GetFormat("pilotDrawThanks", calls));
    }

    private void ShowMilestoneReward(string cell, int place)
    {
        var reward = GetMilestoneReward(place);
        if (STRItemDictionary.GetParam(reward.ID) is { } row)
            Get<KitCell>(cell).Show(row.Rate, row.Sprite, $"x{reward.Num}");
        Get<Button>(cell).AddClick(() => UserItemControl.I.CheckItemDetail(reward.ID));
    }

    private void RefreshDrawButtons()
    {
        var isFree = PilotControl.HasPilotFree();
        Get("Txt_FreeTip").SetActive(!isFree);
        Get<LocalisedText>("Txt_DrawOnce").Key = isFree ? "mianfeizhaomu" : "zhaomu1";
        // Beside the letters of the price, the button has no room for a mark.
        Get<KitButton>("Btn_DrawOnce").HasMark = isFree;
        Get<KitButton>("Btn_DrawOnce").UnlockAndSetLook(isFree ? ButtonLook.Take : ButtonLook.Go);
        ShowPrice("Btn_DrawOnce", isFree ? [] : GetPrice(1));
        ShowPrice("Btn_DrawTen", GetPrice(DrawsAtOnce));
        UpdateStoreButton();
    }

    // While the cells turn over, the button to the store is hidden, so that the player doesn't leave before seeing the result.
    private void UpdateStoreButton()
        => Get("Btn_Pack").SetActive(!Get("Letters").ActiveSelf && HomeControl.CheckJumpUI(UIEnum.PilotShopUI, showMessage: false));

    private void ShowPrice(string button, UserItemData[] price)
    {
        var face = Get<KitButton>(button);
        // Nothing else on the page shows how many letters the player has, so the button for a single draw does.
        face.PriceView!.Tags[0].ShowsOwnedCount = price is [{ ID: LetterItemId, Num: 1 }];
        face.SetPrice(price);
    }

    private void RefreshDrawProgress()
    {
        var calls = UniversalDrawControl.GetDrawCount(DrawType) % (2 * DrawsPerMilestone);
        Get<Text>("Txt_Progress1").Content = ProgressFormatter.Format(calls, DrawsPerMilestone);
        Get<Text>("Txt_Progress2").Content = ProgressFormatter.Format(calls, 2 * DrawsPerMilestone);
        Get<KitBar>("Img_Bar1").Show((float)calls / DrawsPerMilestone, isAnimated: false);
        Get<KitBar>("Img_Bar2").Show((float)(calls - DrawsPerMilestone) / DrawsPerMilestone, isAnimated: false);
        Get<KitCell>("Btn_Reward1").HasCheckMark = calls >= DrawsPerMilestone;
        var untilSmall = UniversalDrawControl.GetDrawLeftTime(DrawType, isBig: false);
        var untilBig = UniversalDrawControl.GetDrawLeftTime(DrawType, isBig: true);
        Get<Text>("Txt_Tip").Content = LangText.GetFormat("pilotDrawTip", untilSmall, untilBig);
    }

    private void Draw(int count)
    {
        if (isDrawing || UniversalDrawControl.GetOrignalDrawConfig(DrawType) is null)
            return;
        var isFree = count == 1 && PilotControl.HasPilotFree();
        if (isFree)
            PilotControl.RecordFreeDrawUse();
        else if (!TryPayOrOfferLetters(count))
            return;
        isDrawing = true;
        // The cells turn over in this order, so that the best reward comes last.
        List<UserItemData> answers = [.. UniversalDrawControl.DrawRewards(DrawType, count).OrderBy(GetRarityAndGuarantee)];
        // The order is reversed, because if several rewards are equally rare, the reward window shows the first of them large.
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Reverse(answers)], keepPending: false);
        TempDataManager.Instance.MergePackages();
        TempDataManager.Instance.ReserveFor<PilotDrawPage>();
        PresentDrawnRewards(answers);
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivitySuccess,
            ActivityType.PilotDraw,
            isFree ? "Free" : "Buy",
            $"{count}",
            "Pilot",
            $"{UniversalDrawControl.GetDrawCount(DrawType)}",
            "");
    }

    private async void PresentDrawnRewards(List<UserItemData> answers)
    {
        SetLettersVisible(areShown: true);
        AutoSound.PlaySound(AudioDefine.ui_box02_2033);
        AutoSound.PlaySound(AudioDefine.pilot_draw_2041);
        _ = Run(TurnOverLetters(answers));
        await Wait.RealSeconds(RewardDelaySeconds);
        // The rewards are also shown if the player has left the shop by then.
        TempDataManager.Instance.ShowReserved<PilotDrawPage>(ItemWayInfo.Default);
        isDrawing = false;
        if (m_isDispose)
            return;
        // The reward window now shows what the player has drawn, so the cells aren't needed any more.
        Get("Letters").SetActive(false);
        await Wait.RealSeconds(ButtonDelaySeconds);
        if (m_isDispose)
            return;
        SetLettersVisible(areShown: false);
        Refresh();
    }

    private void SetLettersVisible(bool areShown)
    {
        Get("Letters").SetActive(areShown);
        Get("Node_Bottom").SetActive(!areShown);
        Get("Btn_DrawInfo").SetActive(!areShown);
        UpdateStoreButton();
    }

    private IEnumerator TurnOverLetters(List<UserItemData> answers)
    {
        var letters = Cells<PilotDrawCard>("Letters");
        letters.Show(answers, static (cell, answer) => cell.ShowLetter(LetterItemId, answer));
        yield return Wait.RealSeconds(FirstTurnDelaySeconds);
        for (var i = 0; i < letters.Count; i++)
        {
            letters[i].TurnOver(isBest: i == letters.Count - 1);
            yield return Wait.RealSeconds(TurnIntervalSeconds);
        }
    }

    private IEnumerator UpdateFreeTimePeriodically()
    {
        while (true)
        {
            Get<Text>("Txt_FreeTip").Content = LangText.GetFormat("pliotFreeTip", PilotControl.GetPilotFreeTime());
            yield return Wait.RealSeconds(FreeTimeRefreshSeconds);
        }
    }
}
