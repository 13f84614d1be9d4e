/*
 * Shows the player's rank and its experience, and lets the player gain experience from feats and
 * videos and rise to the next rank. RefreshAll stores the current rank in a field that the other
 * methods read, so it has to run again after an upgrade. Feats and videos both end in
 * GainExperience, which adds the amount before it redraws the bar and the buttons. OnUpgrade opens
 * the promotion window if the old rank asked for items, and otherwise plays an effect and sends a
 * star to its place.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the player's military rank, with the attributes that it gives, and the ways to reach the next rank.</summary>
public sealed class MilitaryRankUI : UIOrderBase
{
    private const int ExperienceMinutesPerVideo = 120;
    private const int VideosPerDay = 5;
    private const float LevelUpEffectSeconds = 3;
    private const float TopRankOffset = 160;

    /// <summary>
    /// The rank as of the last RefreshAll, or null if there was none. It still holds the old rank
    /// right after TryUpgrade.
    /// </summary>
    private military? rank;
    private Routine? levelUpRoutine;

    public MilitaryRankUI() => InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);

    private static MilitaryControl Military => MilitaryControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    /// <summary>
    /// Kept in the player's data and not in this window, so the count survives closing it. Lowering
    /// the property also stores the new value.
    /// </summary>
    private static int VideosLeft
    {
        get => PlayDataControl.I.GetData(StrConst.MilitaryRankGetExpCount);
        set => PlayDataControl.I.SetData(StrConst.MilitaryRankGetExpCount, value);
    }

    /// <summary>Shows the gained experience as a number that rises over the bar.</summary>
    public void AddExp(int amount)
    {
        // The reward of a video can arrive when the window is already gone, and then there is
        // nothing to draw on.
        if (!isInstance)
            return;
        var tip = new AddExpTipsItem();
        tip.Instantiate(Get("AddExpTipsItem"), Get("Standing").Transform);
        tip.SetData($"+{Utils_String.FormatWithSeparators(amount)}");
        tip.Rise();
    }

    public void UpdateExp()
    {
        if (!isInstance || rank is null)
            return;
        var held = Military.GetCurExp();
        Get<Text>("Text_exp").Content = OwnedCountFormatter.Format(held, rank.Exp);
        // The divisor is at least 1, so a rank that needs no experience causes no division by
        // zero. The bar stops at full: 150 of 100 gives 1, not 1.5.
        Get<KitBar>("Slider").Show(Math.Min(1, (float)held / Math.Max(1, rank.Exp)));
    }

    /// <summary>Shows the button that leads to the next rank, or the buttons that turn feats into experience if the player has too little of it.</summary>
    public void UpdateBottomBtn()
    {
        if (!isInstance || rank is null)
            return;
        // A rank that asks for items leads to a new title, and one without them to another star.
        var isPromotion = rank.UpStarItem.Length > 0;
        var hasNext = Military.HasNextLevel();
        var canRise = hasNext && Military.GetCurExp() >= rank.Exp;
        // The badge counts the videos that bring experience. It is hidden once the player has enough experience for the next rank.
        Get<KitBadge>("eff").Show(canRise ? 0 : VideosLeft);
        Get("Btn_Upgrade").SetActive(canRise);
        Get("Btn_exchange1").SetActive(hasNext && !canRise);
        Get("Btn_exchange2").SetActive(hasNext && !canRise);
        Get("item_Content").SetActive(canRise && isPromotion);
        // As long as there is a next rank, exactly one of the two panels is shown: the items if a
        // promotion is due, otherwise the feats.
        Get("exploit_Content").SetActive(hasNext && !(canRise && isPromotion));
        // If the player has no feats, the buttons lead to where the player can win some.
        var hasFeats = Array.Exists(MilitaryControl.FeatItemIds, static item => UserItemControl.GetItemNum(item) > 0);
        Get<KitButton>("Btn_exchange1").UnlockAndSetLook(hasFeats ? ButtonLook.Plain : ButtonLook.Unaffordable);
        Get<KitButton>("Btn_exchange2").UnlockAndSetLook(hasFeats ? ButtonLook.Go : ButtonLook.Unaffordable);
        if (!canRise)
            return;
        var button = Get<KitButton>("Btn_Upgrade");
        button.UnlockAndSetLook(UserItemControl.IsItemEnough(rank.UpStarItem) ? ButtonLook.Go : ButtonLook.Unaffordable);
        button.SetText(LangText.GetText(isPromotion ? "MilitaryRankUp" : "MilitaryStarUp"));
    }

    /// <summary>
    /// Redraws the amounts and what depends on them. The rank, its badge and its attributes stay as
    /// RefreshAll left them.
    /// </summary>
    public override void OnWakeup()
    {
        if (!isInstance)
            return;
        ShowVideoCount();
        UpdateExp();
        ShowPromotionItems();
        ShowFeats();
        UpdateBottomBtn();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("btn_preview").AddClick(static () => UIModule.Show<MilitaryRankPreviewUI>());
        Get<Button>("Btn_Upgrade").AddClick(OnUpgrade);
        Get<Button>("Btn_exchange1").AddClick(ExchangeOne);
        Get<Button>("Btn_exchange2").AddClick(ExchangeAll);
        // The player gets the reward of the video even if this window is closed before the video ends.
        Get<BtnVideo>("Btn_Video").NotifiesAfterDestroy = true;
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(OnVideoWatched);
        // RefreshAll doesn't draw the feats, so the window has to do it here when it opens.
        ShowFeats();
        RefreshAll(showsStars: true);
    }

    /// <summary>
    /// After a star upgrade, showsStars is false, so that the old stars stay until the flying star
    /// arrives and ShowStars runs.
    /// </summary>
    private void RefreshAll(bool showsStars)
    {
        rank = Military.GetCurrentMilitary();
        if (rank is null)
            return;
        Get<LocalisedText>("Text_des").Key = rank.Des;
        Get<MilitaryBadge>("Badge").Show(rank);
        if (showsStars)
            ShowStars();
        MilitaryAttrItem.Show(Cells<MilitaryAttrItem>("Attr_Content"), rank);
        MilitaryRankRequirementsView.Show(rank.AccessDes, Get("Panel_access"), Get<Text>("Text_access1"), Get<Text>("Text_access2"));
        Get<Text>("Text_growth").Content = $"{MilitaryControl.ExperiencePerMinute} {LangText.GetText("MeritGrowthRate")}";
        ShowVideoCount();
        UpdateExp();
        ShowPromotionItems();
        UpdateBottomBtn();
    }

    private void ShowStars() => Get<StarItem>("Panel_star").SetMilitaryLv(rank!.starNum, rank.starLimit, byte.MaxValue);

    private void ShowVideoCount()
    {
        var left = VideosLeft;
        // At the highest rank, the player needs no more experience. The ways to get it are hidden, and the rank moves into their place.
        var hasNext = Military.HasNextLevel();
        Get("Sources").SetActive(hasNext);
        Get("Standing").RectTransform.AnchoredPosition = new Vector2(0, hasNext ? 0 : -TopRankOffset);
        Get<BtnVideo>("Btn_Video").UpdateVisibility(isWanted: true);
        // The button may stay hidden although it is wanted, so the text follows its real state.
        Get("txt_remainCount").SetActive(Get("Btn_Video").ActiveSelf);
        Get<Text>("txt_remainCount").Content = $"{LangText.GetText("RemainingTimes")} {left}/{VideosPerDay}";
        Get<BtnVideo>("Btn_Video").SetBtnEnable(left > 0);
    }

    /// <summary>
    /// Feats that the player has run out of keep their cell, with the number 0.
    /// </summary>
    private void ShowFeats() => Cells<BoxRewardItem>("exploit_Content", "BoxRewardItem")
        .Show(MilitaryControl.FeatItemIds, static (cell, item) => cell.SetData(new UserItemData(item, UserItemControl.GetItemNum(item)), showName: true));

    private void ShowPromotionItems()
    {
        var items = ItemDropHelper.TwoValue2Item(rank?.UpStarItem ?? []);
        Cells<BoxRewardItem>("item_Content", "BoxRewardItem").Show(items, static (cell, item) =>
        {
            cell.SetData(item, showName: true);
            // The number of the cell is hidden because the line of the name shows the amount
            // instead.
            cell.SetNumTxtVisible(false);
            cell.SetNameText(OwnedCountFormatter.Format(item));
        });
    }

    private void OnUpgrade()
    {
        // Keeps the old rank in a local, because its items decide below whether this was a
        // promotion, and RefreshAll replaces the field.
        if (rank is not { } left || !Military.TryUpgrade())
            return;
        if (left.UpStarItem.Length > 0)
        {
            UIModule.Show<MilitaryPromoteRankUI>();
            RefreshAll(showsStars: true);
            return;
        }

        KitSound.Play(AudioDefine.ui_upgrade02_2037);
        // An effect that still runs has to stop first. Otherwise, with upgrades at 0 and 2
        // seconds, the first routine would switch off the second effect at 3 seconds, after one
        // second instead of three.
        levelUpRoutine?.Stop();
        levelUpRoutine = Run(PlayLevelUpEffect());
        RefreshAll(showsStars: false);
        // Looked up after RefreshAll, when the field holds the new rank, so this is the place of
        // the star just won.
        var star = Get<StarItem>("Panel_star").GetLastLitMilitaryTick(rank!.starNum, rank.starLimit);
        if (star is not null)
            Get<StarFlight>("Flight").Fly(star.Transform.Position, ShowStars);
    }

    private IEnumerator PlayLevelUpEffect()
    {
        // Switching it off first starts the effect anew if a stopped routine has left it active.
        Get("UpLevelImg").SetActive(false);
        Get("UpLevelImg").SetActive(true);
        yield return Wait.Seconds(LevelUpEffectSeconds);
        Get("UpLevelImg").SetActive(false);
    }

    /// <summary>
    /// Takes one piece of the first feat in the order of FeatItemIds that the player holds. If
    /// there is none, ExchangeFeats gets an empty sequence.
    /// </summary>
    private void ExchangeOne()
    {
        var firstHeld = MilitaryControl.FeatItemIds.Where(static item => UserItemControl.GetItemNum(item) > 0).Take(1);
        ExchangeFeats(firstHeld.Select(static item => new UserItemData(item, 1)));
    }

    private void ExchangeAll()
    {
        var feats = MilitaryControl.FeatItemIds.Select(static item => new UserItemData(item, UserItemControl.GetItemNum(item)));
        ExchangeFeats(feats.Where(static feat => feat.Num > 0));
    }

    private void ExchangeFeats(IEnumerable<UserItemData> held)
    {
        // The query reads the held amounts whenever it is enumerated. The copy fixes them before
        // TryUseFeats changes them.
        var used = held.ToArray();
        if (used.Length == 0)
        {
            // Without feats, this asks for one piece of the first kind with showLack set, so that
            // the tap isn't left without an answer.
            UserItemControl.TryUseItem(ItemWayInfo.Default, MilitaryControl.FeatItemIds[0], 1, showLack: true);
            return;
        }

        // The sum is a long and is capped, so it can't overflow: two gains of 1.5 billion count as
        // 2,147,483,647.
        GainExperience((int)Math.Min(used.Sum(static feat => (long)Military.TryUseFeats(feat.ID, feat.Num)), int.MaxValue));
        ShowFeats();
    }

    private void OnVideoWatched(bool isWatched)
    {
        if (!isWatched || VideosLeft < 1)
            return;
        // The count goes down before the reward is given, and the check above keeps it from
        // falling below zero.
        VideosLeft--;
        GainExperience(ExperienceMinutesPerVideo * MilitaryControl.ExperiencePerMinute);
        // GainExperience may run without the window, because the methods that it calls to draw
        // check isInstance themselves. ShowVideoCount doesn't, so it needs the check here.
        if (isInstance)
            ShowVideoCount();
    }

    private void GainExperience(int amount)
    {
        if (amount < 1)
            return;
        // Has to come before the redraws, since they read the held experience. UpdateBottomBtn
        // then replaces the exchange buttons with the upgrade button if the new amount is enough.
        Military.AddExp(amount);
        UpdateExp();
        AddExp(amount);
        UpdateBottomBtn();
    }
}
