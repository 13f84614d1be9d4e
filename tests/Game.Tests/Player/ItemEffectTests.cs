/*
 * Runs item effects through ItemEffectInterpreter and checks what they change: item counts, saved
 * progress, daily allowances, waiting reward packages and the choice of equipment. Each test gets
 * its own running game with three rows in the item table. Most tests build effects with
 * CreateEffect and run them through Apply, then read the result from the control that owns the
 * data. The gift pack and equipment tests call the interpreter's other methods directly, because
 * they check return values.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ItemEffectTests : IDisposable
{
    private readonly GameRun game = new();

    /// <summary>
    /// The game is started by the field initializer, which runs before this body, so the rows go
    /// into the tables of the running game.
    /// </summary>
    public ItemEffectTests() => AddRows(STRItemDictionary.Instance, """{"id":7,"Type":2}""", """{"id":8,"Type":2}""", """{"id":1000}""");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Apply passes a count of 10, yet AddItem with 7 and 3 must give 3 items and not 30. The
    /// random case has a certain result because the entry for item 7 ends in 0 and the one for item
    /// 8 in 1.
    /// </summary>
    [Theory]
    [InlineData(1000, 5, ItemEffectEnum.AddEnergy, "5")]
    [InlineData(7, 3, ItemEffectEnum.AddItem, "7", "3")]
    [InlineData(7, 1, ItemEffectEnum.AddInIDSegment, "7", "7")]
    [InlineData(8, 4, ItemEffectEnum.AddRandomItem, "7_1_0", "8_4_1")]
    public void AnItemEffectIsAppliedOnceForAnyNumberOfItems(int item, int count, ItemEffectEnum key, params string[] values)
    {
        Apply(key, values);
        Assert.Equal(count, UserItemControl.I.GetItemNum(item));
    }

    [Theory]
    [InlineData("AutoBattlePack", 1, ItemEffectEnum.BuyAutoBattlePack)]
    [InlineData("Key", 9, ItemEffectEnum.AlterData2, "Key", "9")]
    [InlineData("Key", 11, ItemEffectEnum.AddData2, "Key", "9")]
    [InlineData("HasPilotPack", 1, ItemEffectEnum.AddPilotWeek)]
    [InlineData("PieceActiveP_0_0", 1, ItemEffectEnum.AddPieceActCount)]
    [InlineData("COSPackCount_0", 1, ItemEffectEnum.AddCOSPackCount)]
    [InlineData("LTGiftPackRewardState_0_0", 2, ItemEffectEnum.ShowPurRewards, "7", "1")]
    public void AnItemEffectCanChangeSavedProgress(string key, int value, ItemEffectEnum effect, params string[] values)
    {
        // Starting from 2 tells setting from adding: AlterData2 with 9 gives 9, and AddData2 with
        // 9 gives 11.
        PlayDataControl.I.SetData("Key", 2);
        Apply(effect, values);
        Assert.Equal(value, PlayDataControl.I.GetData(key));
    }

    [Fact]
    public void AnItemEffectCanRaiseADailyAllowance()
    {
        // The allowance is set to 3 and raised by 2 to 5, and consuming one leaves 4.
        Apply(ItemEffectEnum.AlterData1, StrConst.ShipLevelUpADCount, "3");
        Apply(ItemEffectEnum.AddData1, StrConst.ShipLevelUpADCount, "2");
        Assert.True(DailyDataControl.I.ConsumeData(StrConst.ShipLevelUpADCount));
        Assert.Equal(4, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount));
    }

    [Fact]
    public void TheFirstPurchaseOfAPackGivesItsContentsTwice()
    {
        // The values are read in threes that begin with item and count. The first call doubles 5
        // to 10 and 1 to 2; the second repeats the first three values and gives the plain 5.
        Apply(ItemEffectEnum.ShowDemRewards, "7", "5", "12", "8", "1", "0");
        Assert.Equal([(7, 10), (8, 2)], TempDataManager.Instance.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum)));
        Apply(ItemEffectEnum.ShowDemRewards, "7", "5", "12");
        Assert.Equal([(7, 5)], TempDataManager.Instance.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum)));
    }

    [Fact]
    public void APackReturnsItsContentsAndAppliesOtherEffects()
    {
        // Only the nested pack comes back as contents. The unreadable count is logged and adds
        // nothing, so item 7 ends at 1.
        var contents = ItemEffectInterpreter.GetGiftPackData(
        [
            CreateEffect(ItemEffectEnum.AddGiftPack, "8", "2"),
            CreateEffect(ItemEffectEnum.AddItem, "7", "many"),
            CreateEffect(ItemEffectEnum.AddItem, "7", "1"),
        ]);
        Assert.Equal([new UserItemData(8, 2)], contents);
        Assert.Equal(1, UserItemControl.I.GetItemNum(7));
        Assert.Single(game.Errors, static line => line.Contains("many"));
    }

    /// <summary>
    /// The values of AddEquipment are part, rarity and suit, with -1 for any. No row has suit 9, so
    /// part 2 alone decides for row 3; where nothing fits, as with part 8, the result is 1.
    /// </summary>
    [Theory]
    [InlineData(4, ItemEffectEnum.AddFixedEquipment, "4")]
    [InlineData(3, ItemEffectEnum.AddEquipment, "2", "-1", "9")]
    [InlineData(4, ItemEffectEnum.AddEquipment, "-1", "5", "6")]
    [InlineData(2, ItemEffectEnum.AddRandomEquipment, "1_5_-1")]
    [InlineData(1, ItemEffectEnum.AddEquipment, "8", "-1", "-1")]
    [InlineData(1, ItemEffectEnum.AddItem)]
    public void EquipmentIsFoundByPartRarityAndSuit(int id, ItemEffectEnum key, params string[] values)
    {
        AddRows(EquipmentDictionary.Instance,
            """{"id":1,"part":1,"Rare":1}""",
            """{"id":2,"part":1,"Rare":5}""",
            """{"id":3,"part":2,"Rare":1}""",
            """{"id":4,"part":3,"Rare":5,"suitPropID":6}""");
        Assert.Equal(id, ItemEffectInterpreter.GetEquipmentKeyByEffect(CreateEffect(key, values)));
    }

    private static ItemEffect CreateEffect(ItemEffectEnum key, params string[] values) => new() { key = key, values = values };

    private static void Apply(ItemEffectEnum key, params string[] values)
        => ItemEffectInterpreter.Interpreter([CreateEffect(key, values)], ItemWayInfo.Default, count: 10);
}
