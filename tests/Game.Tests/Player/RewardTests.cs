using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class RewardTests : IDisposable
{
    private const int Boost = 3;
    private const int Chest = 40;
    private const int ChestOfChests = 41;
    private const int EndlessChest = 42;
    private const int Helmet = 50;
    private const int Wingman = 70;
    private const int Surprise = 80;
    private const int Pooled = 90;
    private const int LatePooled = 100;
    private const int Pilot = 110;
    private const int Coupon = 120;
    private const int EndlessCoupon = 121;

    private readonly GameRun run = new();

    public RewardTests()
    {
        Put(STRItemDictionary.Instance,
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
        Put(EquipmentDictionary.Instance, """{"id":6}""", """{"id":7}""");
        Put(DropPoolDictionary.Instance, """{"id":1,"poolid":1,"itemid":1001,"itemnum":4,"weight":1}""");
        Put(PilotShopConfigDictionary.Instance, """{"id":1,"Rewards":[1001,5]}""", """{"id":2,"Rewards":[121,1]}""");
        UserItemControl.I.InitAfterLogin();
    }

    private static TempDataManager Rewards => TempDataManager.Instance;

    private static IEnumerable<(int, int)> Waiting => Rewards.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum));

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(Gold, 3, "1001x3")]
    [InlineData(Wingman, 3, "70x1 70x1 70x1")]
    [InlineData(Pilot, 3, "110x3")]
    [InlineData(Chest, 2, "1001x10 70x1 1001x10 70x1")]
    [InlineData(ChestOfChests, 1, "1001x10 70x1 1001x10 70x1")]
    [InlineData(Surprise, 2, "50x1 50x1")]
    [InlineData(Pooled, 3, "1001x12")]
    [InlineData(LatePooled, 2, "100x1 100x1")]
    [InlineData(EndlessChest, 1, "3x1", 1)]
    [InlineData(Gold, -3, "", 1)]
    [InlineData(Helmet, int.MaxValue, "", 1)]
    public void RewardsAreUnpackedWhenAdded(int item, int count, string waiting, int errors = 0)
    {
        Rewards.AddTempPackages(new UserItemData(item, count));
        Assert.Equal(waiting, string.Join(' ', Rewards.GetMyTempPackages().Select(static package => $"{package.mItemID}x{package.mItemNum}")));
        Assert.Equal(errors, run.Errors.Count);
        Assert.All(Rewards.GetMyTempPackages(), static package => Assert.Equal(package.mItemID == Helmet ? 7 : null, package.mEquipment?.equipment.id));
    }

    [Fact]
    public void AddingRewardsTakesPendingRewardsUnlessTheyAreKept()
    {
        var waiting = Rewards.AddTempPackages(new UserItemData(Gold, 3));
        Rewards.AddTempPackages([new UserItemData(Boost, 1)], keepPending: true);
        Assert.Equal([(Gold, 3), (Boost, 1)], Waiting);
        Rewards.AddTempPackages([new UserItemData(LatePooled, 2), new UserItemData(Boost, 1)], keepPending: false);
        Assert.Equal([(LatePooled, 1), (LatePooled, 1), (Boost, 1)], Waiting);
        Assert.Same(waiting, Rewards.GetMyTempPackages());
        Assert.Equal((3, 1), (UserItemControl.I.GetItemNum(Gold), UserItemControl.I.GetItemNum(Boost)));
        Rewards.ObtainSaveData();
        Assert.Empty(Waiting);
        Assert.Equal((11, 2), (UserItemControl.I.GetItemNum(Gold), UserItemControl.I.GetItemNum(Boost)));
    }

    [Fact]
    public void EqualRewardsGivenTogetherAreAddedUp()
    {
        Rewards.Give([new UserItemData(Gold, 3), new UserItemData(Boost, 1), new UserItemData(Gold, 4)], ItemWayInfo.Default);
        Assert.Equal([(Gold, 7), (Boost, 1)], Waiting);
    }

    [Fact]
    public void NestedRewardsAreEachGivenOnce()
    {
        Rewards.AddTempPackages([new UserItemData(Coupon, 1), new UserItemData(Gold, 100), new UserItemData(Coupon, 1)], keepPending: true);
        Rewards.ObtainMyTempPackage(ItemWayInfo.Default);
        Assert.Equal(110, UserItemControl.I.GetItemNum(Gold));
        Assert.Empty(Waiting);
        Assert.Empty(run.Errors);

        Rewards.AddTempPackages(new UserItemData(EndlessCoupon, 1));
        Rewards.ObtainMyTempPackage(ItemWayInfo.Default);
        Assert.Equal([(EndlessCoupon, 1)], Waiting);
        Assert.Single(run.Errors);
    }

    [Fact]
    public void LoadingASaveReplacesThePendingRewards()
    {
        Rewards.AddTempPackages([new UserItemData(Gold, 3), new UserItemData(Helmet, 1), new UserItemData(Wingman, 1)], keepPending: true);
        var saved = JsonFieldSerializer.Read<TempSaveData>(JsonFieldSerializer.Write(Rewards.OnSave()))!;
        saved.userTempPackageList = [null!, .. saved.userTempPackageList!, new TempDataForSave { mItemID = 99, mItemNum = 1 }];
        saved.userMailData = [null!];
        Rewards.OnInit(saved, isNewSave: false);
        Assert.Equal([(Gold, 3), (Helmet, 1), (Wingman, 1)], Waiting);
        Assert.Equal((7, 71), (Rewards.GetMyTempPackages()[1].mEquipment?.equipment.id, Rewards.GetMyTempPackages()[2].mWingmanID));
        Assert.Single(run.Errors);

        Rewards.OnInit(null, isNewSave: true);
        Assert.Empty(Waiting);
        Assert.Equal(0, UserItemControl.I.GetItemNum(Gold));
    }

    [Fact]
    public void RewardsAreMultipliedAndPutTogether()
    {
        Rewards.AddTempPackages([new UserItemData(Gold, 300), new UserItemData(Helmet, 1), new UserItemData(Gold, 3)], keepPending: true);
        Rewards.MultiTempPackage(2);
        Assert.Equal([(Gold, 600), (Helmet, 1), (Gold, 6), (Helmet, 1)], Waiting);
        Assert.NotSame(Rewards.GetMyTempPackages()[1].mEquipment, Rewards.GetMyTempPackages()[3].mEquipment);
        Rewards.MergePackages();
        Rewards.MulTargetValue(Gold, 1.4991f);
        Assert.Equal([(Gold, 908), (Helmet, 1), (Helmet, 1)], Waiting);

        Assert.Equal([new(Gold, 15), new(Boost, 1)], TempDataManager.MergePackages([new UserItemData(Gold, 10), new(Helmet, 1), new(Boost, 1), new(Gold, 5)]));
        Assert.Empty(TempDataManager.SplitRewards([Gold, 5, Boost]));
    }

    [Fact]
    public void MailsStayUntilTheyAreDeleted()
    {
        Rewards.AddUserMailData([new MailData { id = 1, local = 1 }, new MailData { id = 2 }, new MailData { id = 3, title = "first" }]);
        Rewards.AddUserMailData(new MailData { id = 3, title = "second" });
        Rewards.ChangeUserMail(new MailData { id = 4 });
        Rewards.DelUserMail(1);
        Rewards.DelUserMail(2);
        Assert.Empty(run.Errors);
        Rewards.DelUserMail(2);
        Assert.Single(run.Errors);
        Rewards.SaveUserMailData(Rewards.GetUserMailData());
        Assert.Equal([(1, 1, ""), (3, 0, "first")], Rewards.OnSave().userMailData!.Select(static mail => (mail.id, mail.deleted, mail.title)));
    }
}
