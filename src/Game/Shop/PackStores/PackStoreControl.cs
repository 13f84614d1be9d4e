namespace Proj_pavik;

/// <summary>
/// A store with a daily gift and a few packs. With its week card, the player gets each pack once a day. Packs that the player doesn't take in time come by
/// mail, so a card always brings the packs of seven days.
/// </summary>
public abstract class PackStoreControl<T>(PackStoreKeys keys) : RichControlBase<T> where T : PackStoreControl<T>, new()
{
    private const int DaysPerCard = 7;
    private const int MailExpiryDays = 14;
    private const int SecondsPerDay = 86_400;

    public IReadOnlyList<StorePack> PackConfigs { get; private set; } = [];

    /// <summary>The contents of the daily gift.</summary>
    public List<UserItemData> FreeRewards { get; private set; } = [];

    /// <summary>The items that the player gets at once for buying a week card.</summary>
    public List<UserItemData> ImmediateWeekCardRewards { get; private set; } = [];

    /// <summary>The product that is the week card.</summary>
    public abstract int WeekCardProductId { get; }

    /// <summary>The number of days on which the card is still valid, including today.</summary>
    public int CardDaysLeft => (int)((CardSecondsLeft + SecondsPerDay - 1) / SecondsPerDay);

    /// <summary>
    /// The seconds until the week card ends.
    /// Read with PeekCountdownTime, which ends no countdown, because this is also called while countdowns end at midnight.
    /// </summary>
    public long CardSecondsLeft => CountdownControl.I.PeekCountdownTime(keys.CardEndKey);

    /// <summary>
    /// Whether the card still has packs for the player.
    /// A card from an earlier version of the game runs for some hours longer than its seven days of packs.
    /// </summary>
    public bool CanClaimPacks => IsWeekCardActive() && DaysDelivered < DaysPerCard;

    protected static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    protected int DaysDelivered => PlayDataControl.GetData(keys.DaysDeliveredKey);

    /// <summary>The keys of the texts for the mails with packs that were not taken.</summary>
    protected abstract (string Title, string Body) MailTextKeys { get; }

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    public override void DefaultListener()
    {
        RegListener(keys.CardEndKey, _ => RefreshDisplay());
        SwitchListener(true);
    }

    public override void InitAfterLogin()
    {
        if (CustomInit)
            return;
        CustomInit = true;
        PackConfigs = [.. ReadPacks().Where(static pack =>
            ProductControl.CanOffer(pack, pack.Rewards, hasPrice: pack.pId == 0 || ProductControl.I.GetPrice(pack.pId) is not null))];
        FreeRewards = TempDataManager.SplitRewards(GetDailyGift());
        ImmediateWeekCardRewards = TempDataManager.SplitRewards(GetImmediateWeekCardRewards());
    }

    public override void OnDispose()
    {
        base.OnDispose();
        CustomInit = false;
        PackConfigs = [];
        FreeRewards = [];
        ImmediateWeekCardRewards = [];
    }

    /// <summary>Whether the player can still take today's gift.</summary>
    public bool CheckFreeRewardState() => DailyDataControl.GetData(keys.GiftTakenKey) == 0;

    /// <summary>Returns whether the player can still take the pack today.</summary>
    public bool IsPackLeftToday(int packId) => DailyDataControl.GetData(keys.PackTakenKeyPrefix + packId) == 0;

    public bool IsWeekCardActive() => CardSecondsLeft > 0;

    /// <summary>Finds a pack by its id. If there is none, this is logged, and the result is null.</summary>
    public abstract StorePack? FindPack(int packId);

    public void ObtainFreeReward()
    {
        if (!CheckFreeRewardState())
            return;
        DailyDataControl.SetData(keys.GiftTakenKey, 1);
        VideoGifts.RecordFreeGift();
        TempDataManager.Instance.ShowAndGive(FreeRewards, ItemWayInfo.Default);
        RefreshDisplay();
    }

    /// <summary>Gives the player a pack that belongs to the week card.</summary>
    public void ObtainPack(int packId)
    {
        if (!IsPackLeftToday(packId))
            return;
        if (CanClaimPacks && FindPack(packId) is { } pack)
        {
            GivePack(pack);
            if (!HasPackLeft())
                PlayDataControl.AddData(keys.DaysDeliveredKey, 1);
        }

        RefreshDisplay();
    }

    /// <summary>Gives a pack that was paid for.</summary>
    public void GiveBoughtPack(int packId)
    {
        if (FindPack(packId) is not { } pack)
            return;
        // A week card that has ended may still owe the player today's packs, which then come by mail. The mails are created before GivePack
        // marks the bought pack as taken; otherwise the player would not get the week card's own copy of that pack.
        var owed = IsWeekCardActive() ? [] : ConvertOwedPacksToMails();
        GivePack(pack);
        EmailControl.I.TryAddMail(owed);
        RefreshDisplay();
    }

    /// <summary>Starts a week card that was paid for. An earlier card first delivers the packs that it still owes.</summary>
    public void StartWeekCard()
    {
        CountdownControl.I.RemoveCDData(keys.CardEndKey);
        var owed = ConvertOwedPacksToMails();
        ResetTakenPacks();
        PlayDataControl.SetData(keys.CardOwnedKey, 1);
        PlayDataControl.SetData(keys.DaysDeliveredKey, 0);
        CountdownControl.I.RegisterCDData(keys.CardEndKey, DateTools.GetNowZero(DaysPerCard, 0, 0, 0), keys.CardEndKey, []);
        TempDataManager.Instance.ShowAndGive(ImmediateWeekCardRewards, ItemWayInfo.Default);
        EmailControl.I.TryAddMail(owed);
        RefreshDisplay();
    }

    public void ResetFreeState()
    {
        DailyDataControl.SetData(keys.GiftTakenKey, 0);
        RefreshDisplay();
    }

    /// <summary>To be called on a new day: sends the packs by mail that the player didn't take yesterday, and makes all packs available again.</summary>
    public void DeliverAndResetPacks()
    {
        var owed = ConvertOwedPacksToMails();
        ResetTakenPacks();
        // TryAddMail saves the game, so it comes last.
        EmailControl.I.TryAddMail(owed);
        RefreshDisplay();
    }

    /// <summary>Sends the packs by mail that the week card still owes for the days until now.</summary>
    public void CheckLastDayNotObtain() => EmailControl.I.TryAddMail(ConvertOwedPacksToMails());

    /// <summary>How many things the player can take in the store: today's gift, and the packs of the week card.</summary>
    public int CountClaimableRewards()
    {
        if (!HomeControl.CheckJumpUI(keys.Screen, showMessage: false))
            return 0;
        var gifts = CheckFreeRewardState() ? 1 : 0;
        var packs = CanClaimPacks ? PackConfigs.Count(pack => IsPackLeftToday(pack.id)) : 0;
        return gifts + packs;
    }

    protected abstract IReadOnlyList<StorePack> ReadPacks();

    /// <summary>Returns the items as pairs of item id and count.</summary>
    protected abstract int[] GetDailyGift();

    /// <inheritdoc cref="GetDailyGift"/>
    protected abstract int[] GetImmediateWeekCardRewards();

    /// <summary>Updates the window of the store, if it is open.</summary>
    protected abstract void RefreshWindow();

    /// <summary>Called when the packs that the player didn't take on a day have been put into a mail.</summary>
    protected virtual void OnDayDelivered() { }

    private bool HasPackLeft() => PackConfigs.Any(pack => IsPackLeftToday(pack.id));

    private void GivePack(StorePack pack)
    {
        DailyDataControl.SetData(keys.PackTakenKeyPrefix + pack.id, 1);
        TempDataManager.Instance.ShowAndGive(pack.Rewards, ItemWayInfo.Default);
    }

    private void ResetTakenPacks()
    {
        foreach (var pack in PackConfigs)
            DailyDataControl.SetData(keys.PackTakenKeyPrefix + pack.id, 0);
    }

    // Writes the mails for all days that are over, which then count as delivered.
    private List<MailData> ConvertOwedPacksToMails()
    {
        var mails = new List<MailData>();
        if (PlayDataControl.GetData(keys.CardOwnedKey) != 1 || DaysDelivered >= DaysPerCard)
            return mails;
        var isActive = IsWeekCardActive();
        AddPackMailAndCountDay(PackConfigs.Where(pack => IsPackLeftToday(pack.id)), mails);
        OnDayDelivered();
        if (!isActive)
            PlayDataControl.SetData(keys.CardOwnedKey, 0);
        // The days that are left don't count as missing, because the player can still take their packs in the store.
        var missing = DaysPerCard - DaysDelivered - CardDaysLeft;
        for (var day = 0; day < missing; day++)
            AddPackMailAndCountDay(PackConfigs, mails);
        return mails;
    }

    private void AddPackMailAndCountDay(IEnumerable<StorePack> packs, List<MailData> mails)
    {
        int[] rewards = [.. packs.SelectMany(static pack => pack.Rewards)];
        if (rewards.Length == 0)
            return;
        mails.Add(EmailControl.I.CreateCommentMail(MailTextKeys.Title, MailTextKeys.Body, rewards, ServerControl.GetServerTime(), MailExpiryDays));
        PlayDataControl.AddData(keys.DaysDeliveredKey, 1);
    }

    private void RefreshDisplay()
    {
        RefreshWindow();
        RedDotCtr.I.NotifyAll(keys.RedDot);
    }
}
