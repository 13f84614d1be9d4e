namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the day or a pack for sale, with a button that takes or buys it.</summary>
public sealed class DailyPackItem() : PackItem("ADBuyBtn")
{
    // With three rewards or more, the cell has no room for a name.
    private const int MinRewardsWithoutName = 3;

    public override void Refresh()
    {
        var left = DailyPackControl.I.GetCurPackRemainCount(Pack.id);
        var isUnlocked = DailyPackControl.IsUnlocked(Pack);
        var price = DailyPackControl.GetPrice(Pack);
        // The first pack of a day is free, and all other packs of that day cost a video. Players who see no videos get all of these packs for free.
        var isForVideo = Pack.packType == DailyPackControl.DailyPackType && (VideoGifts.CanSkipVideos || !DailyPackControl.I.CheckDailyPackFreeCount(Pack.id));
        var isSoldOut = isUnlocked && left == 0;
        var video = Get<BtnVideo>("ADBuyBtn");
        if (isForVideo)
            video.GiftsPerClick = left > 0 ? left : Pack.buyLimitCount;
        else
            video.GiftsPerClick = 1;
        var isGift = isForVideo && video.IsFree;
        var rewards = TempDataManager.SplitRewards(Pack.rewards).ConvertAll(reward => new UserItemData(reward.ID, reward.Num * video.GiftsPerClick));
        Cells<BoxRewardItem>("RwdContent").Show(rewards, isSoldOut);
        Get<Text>("Name").Content = rewards.Count < MinRewardsWithoutName ? LangText.GetText(STRItemDictionary.GetParam(rewards[0].ID)!.Name) : "";
        Get<KitIndicator>("Ground").IsLit = isUnlocked && left > 0 && price is null && (isGift || !isForVideo);
        Get("Mask").SetActive(isSoldOut);
        Get("Img_ZK").SetActive(isUnlocked && Pack.discount > 0);
        Get<Text>("Txt_ZK").Content = $"−{Pack.discount * 10}%";
        Get("BuyLimitImg").SetActive(!isGift);
        Get<Text>("BuyLimitImg").Content = isUnlocked && left > 0 ? LangText.GetFormat("Packs_Left", left) : "";
        video.UpdateVisibility(isUnlocked && left > 0 && isForVideo);
        Get("BuyBtn").SetActive(!isUnlocked || (left > 0 && !isForVideo));
        UpdateBuyButton(isUnlocked, price);
    }

    protected override void Awake() => Get<Button>("BuyBtn").AddClick(Buy);

    private void UpdateBuyButton(bool isUnlocked, UserItemData? price)
    {
        var button = Get<KitButton>("BuyBtn");
        if (!isUnlocked)
        {
            button.Lock(PlayDataManager.FormatMissionNumber(Pack.unlockID));
            return;
        }

        button.UnlockAndSetLook(price is null ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(price is null ? LangText.GetText("GetOnce") : "");
        if (price is null)
            button.SetPrice();
        else
            button.SetPrice(price.Value);
    }

    private void Buy()
    {
        if (!DailyPackControl.IsUnlocked(Pack))
        {
            EasyFunction.ShowMessage(LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(Pack.unlockID)));
            return;
        }

        DailyPackControl.I.BuyOrClaimPack(Pack);
        NotifyChanged();
    }
}
