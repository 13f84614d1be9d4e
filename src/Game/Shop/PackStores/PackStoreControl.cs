namespace Proj_pavik;

/// <summary>
/// A store with a gift each day and a few packs. Its week card brings each pack once a day; what the player leaves, and days on which he is away, come by
/// mail at midnight, so a card always yields its seven days.
/// </summary>
public abstract class PackStoreControl<T>(PackStoreKeys keys) : RichControlBase<T> where T : PackStoreControl<T>, new()
{
    private const int DaysOfCard = 7;
    private const int DaysOfMail = 14;
    private const int SecondsOfDay = 86_400;

    public IReadOnlyList<StorePack> PackConfigs { get; private set; } = [];

    /// <summary>The gift of every day.</summary>
    public List<UserItemData> FreeRewards { get; private set; } = [];

    /// <summary>What a week card brings at once.</summary>
    public List<UserItemData> WeekCardRewards { get; private set; } = [];

    /// <summary>The product that begins a week card.</summary>
    public abstract int WeekCardId { get; }

    /// <summary>The days on which the card still brings something, today among them.</summary>
    public int DaysLeft => (int)((SecondsLeft + SecondsOfDay - 1) / SecondsOfDay);

    /// <summary>Until the card ends; also asked in the midst of a midnight.</summary>
    public long SecondsLeft => CountdownControl.I.PeekCountdownTime(keys.CardEnd);

    /// <summary>Whether the card still has packs to bring. One that an earlier version has begun runs for some hours more after the seventh day's.</summary>
    public bool CanTakePacks => CheckWeekCardEnable() && DaysDelivered < DaysOfCard;

    protected static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    protected int DaysDelivered => Progress.GetData(keys.DaysDelivered);

    /// <summary>Keys of texts.</summary>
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
        PackConfigs = [.. ReadPacks().Where(static pack => ProductControl.CanOffer(pack, pack.Rewards, hasPrice: pack.pId == 0 || ProductControl.I.GetPrice(pack.pId) is not null))];
        (FreeRewards, WeekCardRewards) = (TempDataManager.SplitRewards(GetGift()), TempDataManager.SplitRewards(GetCardRewards()));
    }

    public override void OnDispose()
    {
        base.OnDispose();
        CustomInit = false;
        (PackConfigs, FreeRewards, WeekCardRewards) = ([], [], []);
    }

    /// <summary>Whether today's gift still waits.</summary>
    public bool CheckFreeRewardState() => Today.GetData(keys.GiftTaken) == 0;

    /// <summary>Whether the pack was not taken today.</summary>
    public bool CheckPackState(int packId) => Today.GetData(keys.PackTaken + packId) == 0;

    public bool CheckWeekCardEnable() => SecondsLeft > 0;

    /// <summary>None, and a line in the log, without such a pack.</summary>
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

    /// <summary>Takes a pack that the week card brings.</summary>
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
        // An ended card may owe today's packs, and this one would count among those that it has brought.
        var owed = CheckWeekCardEnable() ? [] : Settle();
        Take(pack);
        EmailControl.I.TryAddMail(owed);
        ShowChange();
    }

    /// <summary>A week card was paid for. One before it delivers now what it still owes.</summary>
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

    /// <summary>A new day: what the last one has left comes by mail, and all packs are there again.</summary>
    public void ResetPackState()
    {
        var owed = Settle();
        FreePacks();
        // This saves, so it comes last.
        EmailControl.I.TryAddMail(owed);
        ShowChange();
    }

    /// <summary>Delivers by mail what the week card owes for the days until now.</summary>
    public void CheckLastDayNotObtain() => EmailControl.I.TryAddMail(Settle());

    /// <summary>How much can be taken in the store: today's gift, and the packs of the week card.</summary>
    public int CountRedDot()
    {
        if (!HomeControl.CheckJumpUI(keys.Screen, showMessage: false))
            return 0;
        return (CheckFreeRewardState() ? 1 : 0) + (CanTakePacks ? PackConfigs.Count(pack => CheckPackState(pack.id)) : 0);
    }

    protected abstract IReadOnlyList<StorePack> ReadPacks();

    /// <summary>Items and counts by turns.</summary>
    protected abstract int[] GetGift();

    /// <inheritdoc cref="GetGift"/>
    protected abstract int[] GetCardRewards();

    /// <summary>Draws the store anew if it is open.</summary>
    protected abstract void RefreshWindow();

    /// <summary>What was left of the day that ends is on its way.</summary>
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

    // The mails of all days that are over; they count as delivered from now on.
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
        // Those of the days that are left can still be taken in the store.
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
