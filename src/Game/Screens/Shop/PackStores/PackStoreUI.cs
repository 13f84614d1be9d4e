/*
 * Fills a store window from the PackStoreControl singleton of TStore, with one TPack cell per
 * configured pack. Awake connects the buttons, creates the cells, calls RefreshUI once and starts
 * a loop that rewrites the time texts every second. RefreshUI redraws the gift, the week card and
 * the packs from the store's current state, so it has to run again whenever that state changes.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A store with a free gift each day, a few packs, and a week card, with which the player gets these packs every day for a week.</summary>
public abstract class PackStoreUI<TStore, TPack> : UIOrderBase
    where TStore : PackStoreControl<TStore>, new()
    where TPack : PackStoreItem<TStore>, new()
{
    private const int RuleCount = 3;

    private readonly PackStoreTexts texts;
    private readonly BoxRewardItem weekCardRewardCell = new();

    protected PackStoreUI(PackStoreTexts texts)
    {
        this.texts = texts;
        Weight = 100;
        // The counters of the home screen stay visible, so that the player sees what is left after buying something.
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static TStore Store => PackStoreControl<TStore>.I;

    /// <summary>
    /// The class name of TPack is also the name passed to Cells, so renaming the class changes what
    /// is looked up.
    /// </summary>
    private Cells<TPack> PackCells => Cells<TPack>("Content", typeof(TPack).Name);

    public override void OnWakeup() => RefreshUI();

    public void RefreshUI()
    {
        // Does nothing before the window is instantiated or after it is disposed, so callers
        // needn't check.
        if (!isInstance || m_isDispose)
            return;
        var isGiftLeft = Store.CheckFreeRewardState();
        Cells<BoxRewardItem>("Content_DailyReward", "BoxRewardItem").Show([.. Store.FreeRewards.Take(1)], !isGiftLeft);
        Get("Btn_DailyReward").SetActive(isGiftLeft);

        var hasCard = Store.IsWeekCardActive();
        ShowWeekCard(hasCard);
        foreach (var pack in PackCells)
            pack.RefreshItem(hasCard);
    }

    /// <summary>Returns the text for the time until the store has a new gift and new packs.</summary>
    protected abstract string FormatTime(long seconds);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Btn_DailyReward").AddClick(Store.ObtainFreeReward);
        Get<Button>("Btn_WeekCard").AddClick(static () => ProductControl.I.Buy(Store.WeekCardProductId));
        Get<Button>("Btn_Tip").AddClick(ShowRules);

        weekCardRewardCell.InstantiateNoNewItem(Get("PackReward"));
        if (Store.ImmediateWeekCardRewards is [var first, ..])
            weekCardRewardCell.SetData(first, showName: false);
        Get<Text>("Txt_PackName").Content = LangText.GetText(texts.CardTitleKey);
        // Cells need their pack before RefreshUI runs, because RefreshItem returns at once without
        // one.
        PackCells.Show(Store.PackConfigs, static (cell, pack) => cell.SetData(pack.id));
        RefreshUI();
        Run(UpdateTimesPeriodically());
    }

    /// <summary>
    /// With the prefix PartShopRule, the keys are PartShopRule1 to PartShopRule3.
    /// </summary>
    private void ShowRules()
        => UIModule.Show<UniversalRuleUI>(Enumerable.Range(1, RuleCount).Select(i => LangText.GetText($"{texts.RulesKeyPrefix}{i}")).ToList());

    private void ShowWeekCard(bool isActive)
    {
        Get("Txt_LeftDay").SetActive(isActive);
        ShowWeekCardTime();
        Get<Text>("Txt_CardLimit").Content = $"{LangText.GetText("buyLimit")} {(isActive ? "1/1" : "0/1")}";
        weekCardRewardCell.SetItemObtain(isActive);
        // Hidden first, and shown again only if the card is inactive and its product has a price.
        Get("Btn_WeekCard").SetActive(false);
        if (isActive || ProductControl.I.GetPrice(Store.WeekCardProductId) is not { } price)
            return;
        Get("Btn_WeekCard").SetActive(true);
        Get<KitButton>("Btn_WeekCard").SetPrice(price);
    }

    private void ShowWeekCardTime() => Get<Text>("Txt_LeftDay").Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(Store.CardSecondsLeft));

    /// <summary>
    /// Reads both times anew on each pass instead of counting down, so a late pass adds no error.
    /// </summary>
    private IEnumerator UpdateTimesPeriodically()
    {
        while (true)
        {
            Get<Text>("Txt_RewardRefresh").Content = FormatTime(CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero));
            ShowWeekCardTime();
            yield return Wait.RealSeconds(1);
        }
    }
}
