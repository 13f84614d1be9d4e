namespace Proj_pavik;

/// <summary>
/// A store with a daily gift and a few packs. With its week card, the player gets each pack once a day. Packs that the player doesn't take in time come by
/// mail, so a card always brings the packs of seven days.
/// </summary>
public abstract class PackStoreControl<T>(PackStoreKeys keys) : RichControlBase<T> where T : PackStoreControl<T>, new()
{
    private const int DaysOfCard = 7;
    private const int DaysOfMail = 14;
    private const int SecondsOfDay = 86_400;

    public IReadOnlyList<StorePack> PackConfigs { get; private set; } = [];

    /// <summary>The contents of the daily gift.</summary>
    public List<UserItemData> FreeRewards { get; private set; } = [];

    /// <summary>The items that the player gets at once for buying a week card.</summary>
    public List<UserItemData> WeekCardRewards { get; private set; } = [];

    /// <summary>The product that is the week card.</summary>
    public abstract int WeekCardId { get; }

    /// <summary>The number of days on which the card is still valid, including today.</summary>
    public int DaysLeft => (int)((SecondsLeft + SecondsOfDay - 1) / SecondsOfDay);

    /// <summary>The seconds until the week card ends. Uses PeekCountdownTime, which never ends a countdown, because this is also called while countdowns end at midnight.</summary>
    public long SecondsLeft => CountdownControl.I.PeekCountdownTime(keys.CardEnd);

    /// <summary>Whether the player can still get packs from the card. A card from an earlier version of the game runs for some hours longer than its seven days of packs.</summary>
    public bool CanTakePacks => CheckWeekCardEnable() && DaysDelivered < DaysOfCard;

    protected static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    protected int DaysDelivered => Progress.GetData(keys.DaysDelivered);

    /// <summary>The keys of the texts for the mails with packs that were not taken.</summary>
    protected abstract (string Title, string Body) Mail { get; }

    private static DailyDataControl Today => DailyDataControl.I;

    private static PlayDataControl Progress => PlayDataControl.I;

    public override void DefaultListener()
    {
        RegListener(keys.CardEnd, _ => ShowChange());
        SwitchListener(true);
    }

    public override void InitAfterLogin()
    {
        if (CustomInit)
            return;
        CustomInit = true;
        PackConfigs = [.. ReadPacks().Where(static pack =>
            ProductControl.CanOffer(pack, pack.Rewards, hasPrice: pack.pId == 0 || ProductControl.I.GetPrice(pack.pId) is not null))];
        FreeRewards = TempDataManager.SplitRewards(GetGift());
        WeekCardRewards = TempDataManager.SplitRewards(GetCardRewards());
    }

    public override void OnDispose()
    {
        base.OnDispose();
        CustomInit = false;
        PackConfigs = [];
        FreeRewards = [];
        WeekCardRewards = [];
    }

    /// <summary>Whether the player can still take today's gift.</summary>
    public bool CheckFreeRewardState() => Today.GetData(keys.GiftTaken) == 0;

    /// <summary>Returns whether the player can still take the pack today.</summary>
    public bool CheckPackState(int packId) => Today.GetData(keys.PackTaken + packId) == 0;

    public bool CheckWeekCardEnable() => SecondsLeft > 0;

    /// <summary>Finds a pack by its id. If there is none, this is logged, and the result is null.</summary>
    public abstract StorePack? FindPack(int packId);

    public void ObtainFreeReward()
    {
        if (!CheckFreeRewardState())
            return;
        Today.SetData(keys.GiftTaken, 1);
        VideoGifts.CountFree();
        TempDataManager.Instance.Give(FreeRewards, ItemWayInfo.Default);
        ShowChange();
    }

    /// <summary>Gives the player a pack that belongs to the week card.</summary>
    public void ObtainPack(int packId)
    {
        if (!CheckPackState(packId))
            return;
        if (CanTakePacks && FindPack(packId) is { } pack)
        {
            Take(pack);
            if (!HasPackLeft())
                Progress.AddData(keys.DaysDelivered, 1);
        }

        ShowChange();
    }

    /// <summary>Gives a pack that was paid for.</summary>
    public void GiveBoughtPack(int packId)
    {
        if (FindPack(packId) is not { } pack)
            return;
        // A week card that has ended may still owe the player today's packs.
        // Settle has to come before Take, because Take marks the bought pack as taken, and the week card would then no longer deliver its own copy of the pack.
        var owed = CheckWeekCardEnable() ? [] : Settle();
        Take(pack);
        EmailControl.I.TryAddMail(owed);
        ShowChange();
    }

    /// <summary>Starts a week card that was paid for. An earlier card first delivers the packs that it still owes.</summary>
    public void BeginWeekCard()
    {
        CountdownControl.I.RemoveCDData(keys.CardEnd);
        var owed = Settle();
        FreePacks();
        Progress.SetData(keys.HasCard, 1);
        Progress.SetData(keys.DaysDelivered, 0);
        CountdownControl.I.RegisterCDData(keys.CardEnd, DateTools.GetNowZero(DaysOfCard, 0, 0, 0), keys.CardEnd, []);
        TempDataManager.Instance.Give(WeekCardRewards, ItemWayInfo.Default);
        EmailControl.I.TryAddMail(owed);
        ShowChange();
    }

    public void ResetFreeState()
    {
        Today.SetData(keys.GiftTaken, 0);
        ShowChange();
    }

    /// <summary>To be called on a new day: sends the packs by mail that the player didn't take yesterday, and makes all packs available again.</summary>
    public void ResetPackState()
    {
        var owed = Settle();
        FreePacks();
        // TryAddMail saves the game, so it comes last.
        EmailControl.I.TryAddMail(owed);
        ShowChange();
    }

    /// <summary>Sends the packs by mail that the week card still owes for the days until now.</summary>
    public void CheckLastDayNotObtain() => EmailControl.I.TryAddMail(Settle());

    /// <summary>How many things the player can take in the store: today's gift, and the packs of the week card.</summary>
    public int CountRedDot()
    {
        if (!HomeControl.CheckJumpUI(keys.Screen, showMessage: false))
            return 0;
        var gifts = CheckFreeRewardState() ? 1 : 0;
        var packs = CanTakePacks ? PackConfigs.Count(pack => CheckPackState(pack.id)) : 0;
        return gifts + packs;
    }

    protected abstract IReadOnlyList<StorePack> ReadPacks();

    /// <summary>Returns the items as pairs of item id and count.</summary>
    protected abstract int[] GetGift();

    /// <inheritdoc cref="GetGift"/>
    protected abstract int[] GetCardRewards();

    /// <summary>Updates the window of the store, if it is open.</summary>
    protected abstract void RefreshWindow();

    /// <summary>Called when the packs that the player didn't take on a day have been put into a mail.</summary>
    protected virtual void OnDayDelivered() { }

    private bool HasPackLeft() => PackConfigs.Any(pack => CheckPackState(pack.id));

    private void Take(StorePack pack)
    {
        Today.SetData(keys.PackTaken + pack.id, 1);
        TempDataManager.Instance.Give(pack.Rewards, ItemWayInfo.Default);
    }

    private void FreePacks()
    {
        foreach (var pack in PackConfigs)
            Today.SetData(keys.PackTaken + pack.id, 0);
    }

    // Writes the mails for all days that are over, which then count as delivered.
    private List<MailData> Settle()
    {
        var mails = new List<MailData>();
        if (Progress.GetData(keys.HasCard) != 1 || DaysDelivered >= DaysOfCard)
            return mails;
        var isActive = CheckWeekCardEnable();
        WriteMail(PackConfigs.Where(pack => CheckPackState(pack.id)), mails);
        OnDayDelivered();
        if (!isActive)
            Progress.SetData(keys.HasCard, 0);
        // The days that are left don't count as missing, because the player can still take their packs in the store.
        var missing = DaysOfCard - DaysDelivered - DaysLeft;
        for (var day = 0; day < missing; day++)
            WriteMail(PackConfigs, mails);
        return mails;
    }

    private void WriteMail(IEnumerable<StorePack> packs, List<MailData> mails)
    {
        int[] rewards = [.. packs.SelectMany(static pack => pack.Rewards)];
        if (rewards.Length == 0)
            return;
        mails.Add(EmailControl.I.CreateCommentMail(Mail.Title, Mail.Body, rewards, ServerControl.GetServerTime(), DaysOfMail));
        Progress.AddData(keys.DaysDelivered, 1);
    }

    private void ShowChange()
    {
        RefreshWindow();
        RedDotCtr.I.NotifyAll(keys.RedDot);
    }
}
