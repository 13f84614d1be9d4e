/*
 * Tests how TempDataManager unpacks, holds, grants, merges and saves pending rewards, and how it
 * keeps mails. The constructor fills the item, equipment, drop pool and shop tables with small
 * rows, after which the tests add packages and compare the waiting list with the item counts in
 * UserItemControl. An item moves from the first to the second only when it is obtained, so many
 * tests check both sides. Bad input is expected to show up as a logged error in the GameRun and
 * not as an exception.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class RewardTests : IDisposable
{
    /// <summary>
    /// These ids must match the rows that the constructor adds.
    /// </summary>
    private const int BoostItemId = 3;
    private const int ChestItemId = 40;
    private const int ChestOfChestsItemId = 41;
    private const int EndlessChestItemId = 42;
    private const int HelmetItemId = 50;
    private const int WingmanItemId = 70;
    private const int SurpriseItemId = 80;
    private const int PooledItemId = 90;
    private const int PassiveConvertItemId = 100;
    private const int PilotItemId = 110;
    private const int CouponItemId = 120;
    private const int EndlessCouponItemId = 121;

    private readonly GameRun game = new();

    public RewardTests()
    {
        // Effect 401 lists the contents of a chest as id and count. Chest 41 holds two of chest
        // 40, while chest 42 holds itself and so could be unpacked forever. Coupon 121 does the
        // same through shop row 2, which gives coupon 121 again.
        AddRows(STRItemDictionary.Instance,
            """{"id":1001,"Type":2}""", """{"id":3,"Type":3}""",
            """{"id":40,"Type":4,"ItemEffectArray":[{"key":401,"values":["1001","10"]},{"key":401,"values":["70","1"]}]}""",
            """{"id":41,"Type":4,"ItemEffectArray":[{"key":401,"values":["40","2"]}]}""",
            """{"id":42,"Type":4,"ItemEffectArray":[{"key":401,"values":["42","2"]},{"key":401,"values":["3","1"]}]}""",
            """{"id":50,"Type":5,"ItemEffectArray":[{"key":202,"values":["7"]}]}""",
            """{"id":70,"Type":7,"ItemEffectArray":[{"key":302,"values":["71"]}]}""",
            """{"id":80,"Type":8,"ItemEffectArray":[{"key":106,"values":["50_1_1"]}]}""",
            """{"id":90,"Type":9,"ItemEffectArray":[{"key":107,"values":["1"]}]}""",
            """{"id":100,"Type":10,"ItemEffectArray":[{"key":107,"values":["1"]}]}""",
            """{"id":110,"Type":11,"ItemEffectArray":[{"key":303,"values":["111"]}]}""",
            """{"id":120,"Type":2,"AutoConsume":true,"ItemEffectArray":[{"key":1021,"values":["1"]}]}""",
            """{"id":121,"Type":2,"AutoConsume":true,"ItemEffectArray":[{"key":1021,"values":["2"]}]}""");
        AddRows(EquipmentDictionary.Instance, """{"id":6}""", """{"id":7}""");
        AddRows(DropPoolDictionary.Instance, """{"id":1,"poolid":1,"itemid":1001,"itemnum":4,"weight":1}""");
        AddRows(PilotShopConfigDictionary.Instance, """{"id":1,"Rewards":[1001,5]}""", """{"id":2,"Rewards":[121,1]}""");
        UserItemControl.I.InitAfterLogin();
    }

    private static TempDataManager TempDataManager => TempDataManager.Instance;

    /// <summary>
    /// The query is lazy and reads the manager anew at each use, so it shows the list as it is at
    /// that assertion.
    /// </summary>
    private static IEnumerable<(int, int)> WaitingItems => TempDataManager.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Chests are replaced by their contents once per chest, and wingmen are split into single
    /// packages. Three pooled items give 3 * 4 = 12 gold in one package. Item 100 refers to the
    /// same pool but stays closed until it is obtained. The chest that holds itself keeps its other
    /// content and logs one error; a negative count or an enormous number of helmets adds nothing
    /// and logs one.
    /// </summary>
    [Theory]
    [InlineData(Gold, 3, "1001x3")]
    [InlineData(WingmanItemId, 3, "70x1 70x1 70x1")]
    [InlineData(PilotItemId, 3, "110x3")]
    [InlineData(ChestItemId, 2, "1001x10 70x1 1001x10 70x1")]
    [InlineData(ChestOfChestsItemId, 1, "1001x10 70x1 1001x10 70x1")]
    [InlineData(SurpriseItemId, 2, "50x1 50x1")]
    [InlineData(PooledItemId, 3, "1001x12")]
    [InlineData(PassiveConvertItemId, 2, "100x1 100x1")]
    [InlineData(EndlessChestItemId, 1, "3x1", 1)]
    [InlineData(Gold, -3, "", 1)]
    [InlineData(HelmetItemId, int.MaxValue, "", 1)]
    public void RewardsAreUnpackedWhenAdded(int item, int count, string waiting, int errors = 0)
    {
        TempDataManager.AddTempPackages(new UserItemData(item, count));
        Assert.Equal(waiting, string.Join(' ', TempDataManager.GetMyTempPackages().Select(static package => $"{package.mItemID}x{package.mItemNum}")));
        Assert.Equal(errors, game.Errors.Count);
        // A helmet gets its equipment as soon as it is waiting, here number 7 from effect 202;
        // other packages have none.
        Assert.All(
            TempDataManager.GetMyTempPackages(),
            static package => Assert.Equal(package.mItemID == HelmetItemId ? 7 : null, package.mEquipment?.equipment.id));
    }

    [Fact]
    public void AddingRewardsTakesPendingRewardsUnlessTheyAreKept()
    {
        var waiting = TempDataManager.AddTempPackages(new UserItemData(Gold, 3));
        TempDataManager.AddTempPackages([new UserItemData(BoostItemId, 1)], keepPending: true);
        Assert.Equal([(Gold, 3), (BoostItemId, 1)], WaitingItems);
        // Without keepPending, the waiting gold and boost are first granted to the player and only
        // then replaced by the new rewards.
        TempDataManager.AddTempPackages([new UserItemData(PassiveConvertItemId, 2), new UserItemData(BoostItemId, 1)], keepPending: false);
        Assert.Equal([(PassiveConvertItemId, 1), (PassiveConvertItemId, 1), (BoostItemId, 1)], WaitingItems);
        // The list object itself stays the same, so a caller who holds it sees the new content.
        Assert.Same(waiting, TempDataManager.GetMyTempPackages());
        Assert.Equal((3, 1), (UserItemControl.I.GetItemNum(Gold), UserItemControl.I.GetItemNum(BoostItemId)));
        TempDataManager.ObtainSaveData();
        Assert.Empty(WaitingItems);
        // The two items 100 are opened now, each for 4 gold from the pool: 3 + 2 * 4 = 11.
        Assert.Equal((11, 2), (UserItemControl.I.GetItemNum(Gold), UserItemControl.I.GetItemNum(BoostItemId)));
    }

    [Fact]
    public void EqualRewardsGivenTogetherAreAddedUp()
    {
        TempDataManager.ShowAndGive([new UserItemData(Gold, 3), new UserItemData(BoostItemId, 1), new UserItemData(Gold, 4)], ItemWayInfo.Default);
        Assert.Equal([(Gold, 7), (BoostItemId, 1)], WaitingItems);
    }

    [Fact]
    public void NestedRewardsAreEachGivenOnce()
    {
        // Each coupon is consumed when it is obtained and gives 5 more gold while the list is
        // being granted, so the sum is 100 + 2 * 5 = 110.
        TempDataManager.AddTempPackages([new UserItemData(CouponItemId, 1), new UserItemData(Gold, 100), new UserItemData(CouponItemId, 1)], keepPending: true);
        TempDataManager.ObtainMyTempPackage(ItemWayInfo.Default);
        Assert.Equal(110, UserItemControl.I.GetItemNum(Gold));
        Assert.Empty(WaitingItems);
        Assert.Empty(game.Errors);

        TempDataManager.AddTempPackages(new UserItemData(EndlessCouponItemId, 1));
        TempDataManager.ObtainMyTempPackage(ItemWayInfo.Default);
        // A coupon that gives itself must not loop forever: granting stops with one error and
        // leaves the last coupon waiting.
        Assert.Equal([(EndlessCouponItemId, 1)], WaitingItems);
        Assert.Single(game.Errors);
    }

    [Fact]
    public void LoadingASaveReplacesThePendingRewards()
    {
        TempDataManager.AddTempPackages([new UserItemData(Gold, 3), new UserItemData(HelmetItemId, 1), new UserItemData(WingmanItemId, 1)], keepPending: true);
        var saved = JsonFieldSerializer.Read<TempSaveData>(JsonFieldSerializer.Write(TempDataManager.OnSave()))!;
        // Adds what a damaged save may hold: empty entries and an item that is not in the table.
        // They are dropped, and just one error is logged for all of them.
        saved.userTempPackageList = [null!, .. saved.userTempPackageList!, new TempDataForSave { mItemID = 99, mItemNum = 1 }];
        saved.userMailData = [null!];
        TempDataManager.OnInit(saved, isNewSave: false);
        Assert.Equal([(Gold, 3), (HelmetItemId, 1), (WingmanItemId, 1)], WaitingItems);
        // The equipment and the wingman's id must survive the way through JSON too, not just the
        // item and its count.
        Assert.Equal((7, 71), (TempDataManager.GetMyTempPackages()[1].mEquipment?.equipment.id, TempDataManager.GetMyTempPackages()[2].mWingmanID));
        Assert.Single(game.Errors);

        TempDataManager.OnInit(null, isNewSave: true);
        Assert.Empty(WaitingItems);
        // Starting a new save discards the pending gold without granting it.
        Assert.Equal(0, UserItemControl.I.GetItemNum(Gold));
    }

    [Fact]
    public void RewardsAreMultipliedAndPutTogether()
    {
        TempDataManager.AddTempPackages([new UserItemData(Gold, 300), new UserItemData(HelmetItemId, 1), new UserItemData(Gold, 3)], keepPending: true);
        TempDataManager.MultiTempPackage(2);
        // Stackable items are multiplied in place, while the second helmet is a package of its own
        // at the end. It needs its own equipment object, or a change to one helmet would also
        // change the other.
        Assert.Equal([(Gold, 600), (HelmetItemId, 1), (Gold, 6), (HelmetItemId, 1)], WaitingItems);
        Assert.NotSame(TempDataManager.GetMyTempPackages()[1].mEquipment, TempDataManager.GetMyTempPackages()[3].mEquipment);
        TempDataManager.MergePackages();
        TempDataManager.MulTargetValue(Gold, 1.4991f);
        // Merging first gives 606 gold, and 606 * 1.4991 = 908.45 becomes 908. Helmets are never
        // merged here, even with the same id.
        Assert.Equal([(Gold, 908), (HelmetItemId, 1), (HelmetItemId, 1)], WaitingItems);

        // This overload works on the given list and leaves the helmet out of its result.
        Assert.Equal(
            [new(Gold, 15), new(BoostItemId, 1)],
            TempDataManager.MergePackages([new UserItemData(Gold, 10), new(HelmetItemId, 1), new(BoostItemId, 1), new(Gold, 5)]));
        // Rewards are pairs of id and count, so a list of odd length gives nothing at all, not
        // even its complete first pair.
        Assert.Empty(TempDataManager.SplitRewards([Gold, 5, BoostItemId]));
    }

    [Fact]
    public void MailsStayUntilTheyAreDeleted()
    {
        TempDataManager.AddUserMailData([new MailData { id = 1, local = 1 }, new MailData { id = 2 }, new MailData { id = 3, title = "first" }]);
        TempDataManager.AddUserMailData(new MailData { id = 3, title = "second" });
        TempDataManager.ChangeUserMail(new MailData { id = 4 });
        // Mail 1 is local, so it is only marked as deleted and remains in the save. Mail 2 is
        // removed, which makes deleting it again an error.
        TempDataManager.DelUserMail(1);
        TempDataManager.DelUserMail(2);
        Assert.Empty(game.Errors);
        TempDataManager.DelUserMail(2);
        Assert.Single(game.Errors);
        TempDataManager.SaveUserMailData(TempDataManager.GetUserMailData());
        // For a repeated id the first mail wins, and changing the unknown mail 4 neither adds it
        // nor logs an error.
        Assert.Equal([(1, 1, ""), (3, 0, "first")], TempDataManager.OnSave().userMailData!.Select(static mail => (mail.id, mail.deleted, mail.title)));
    }
}
