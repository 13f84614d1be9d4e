namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the day or one for sale, with the button that takes it or pays for it.</summary>
public sealed class DailyPackItem : BaseItem
{
    // Beside three rewards there is no room for words.
    private const int MostWithName = 3;

    private DailyPack pack = null!;
    private Action? changed;

    /// <param name="onChanged">Is called once the pack was taken.</param>
    public void InitItem(int packId, Action onChanged)
    {
        (pack, changed) = (DailyPackDictionary.GetParam(packId)!, onChanged);
        Get<BtnVideo>("ADBuyBtn").newAddVideoPlayCallBack(TakeForVideo, firstReport: $"{packId}", secondReport: "1");
        Refresh();
    }

    public override void Refresh()
    {
        var left = DailyPackControl.I.GetCurPackRemainCount(pack.id);
        var isUnlocked = DailyPackControl.IsUnlocked(pack);
        var price = DailyPackControl.GetPrice(pack);
        var isForVideo = pack.packType == DailyPackControl.PacksOfDay && !DailyPackControl.I.CheckDailyPackFreeCount(pack.id);
        var isSoldOut = isUnlocked && left == 0;
        var rewards = TempDataManager.SplitRewards(pack.rewards);
        Cells<BoxRewardItem>("RwdContent").Show(rewards, isSoldOut);
        Get<Text>("Name").Content = rewards.Count < MostWithName ? LangText.GetText(STRItemDictionary.GetParam(rewards[0].ID)!.Name) : "";
        Get<KitLight>("Ground").IsLit = isUnlocked && left > 0 && !isForVideo && price is null;
        Get("Mask").SetActive(isSoldOut);
        Get("Img_ZK").SetActive(isUnlocked && pack.discount > 0);
        Get<Text>("Txt_ZK").Content = $"−{pack.discount * 10}%";
        Get<Text>("BuyLimitImg").Content = isUnlocked && left > 0 ? LangText.GetFormat("Packs_Left", left) : "";
        Get<BtnVideo>("ADBuyBtn").SetShown(isUnlocked && left > 0 && isForVideo);
        Get("BuyBtn").SetActive(!isUnlocked || (left > 0 && !isForVideo));
        ShowButton(isUnlocked, price);
    }

    protected override void Awake() => Get<Button>("BuyBtn").AddClick(Buy);

    private void ShowButton(bool isUnlocked, UserItemData? price)
    {
        var button = Get<KitButton>("BuyBtn");
        if (!isUnlocked)
        {
            button.Lock(PlayDataManager.GetNumber(pack.unlockID));
            return;
        }

        button.Show(price is null ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(price is null ? LangText.GetText("GetOnce") : "");
        if (price is null)
            button.SetPrice();
        else
            button.SetPrice(price.Value);
    }

    private void Buy()
    {
        if (!DailyPackControl.IsUnlocked(pack))
        {
            EasyFunction.ShowMessage(LangText.GetFormat("xuyaotongguan", PlayDataManager.GetNumber(pack.unlockID)));
            return;
        }

        DailyPackControl.I.BuyPack(pack);
        changed?.Invoke();
    }

    private void TakeForVideo(bool isWatched)
    {
        if (!isWatched)
            return;
        DailyPackControl.I.TakeForVideo(pack);
        if (!m_isDispose)
            changed?.Invoke();
    }
}
