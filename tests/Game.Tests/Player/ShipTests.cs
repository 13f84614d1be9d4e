/*
 * Tests owning, choosing and improving ships through PlayerShipControl. The constructor adds four
 * ships with ten stars each, four ship levels and a chapter that limits the level to 4, all paid
 * for with one kind of part. The three battle places are settings that hold ship ids, with 0 for
 * an empty place, and the tests read them back through LineUpShipIds. Played events are collected
 * in recordedEvents, so a test can count how often an improvement was reported.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipTests : IDisposable
{
    private const int ShipAId = 50002, ShipBId = 50003, ShipCId = 50004, ShipDId = 50005;
    private const int PartsItemId = 7;

    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public ShipTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7}""");
        AddRows(ChapterDictionary.Instance, """{"id":1,"Missions":[1001],"MaxLevel":4}""");
        foreach (var id in (int[])[ShipAId, ShipBId, ShipCId, ShipDId])
        {
            // The first effect opens at level 2 and the second at level 4, as listed in Unlock.
            AddRows(ShipShowDataDictionary.Instance,
                $$"""
                {"id":{{id}},"Rare":1,"unlockItem":[7,3],"sprite":["young","grown","old"],
                 "LevelEffects":[{"Key":1,"Value":5},{"Key":44,"Value":30}],"Unlock":[2,4]}
                """);
            // A star's row id is the ship's id plus 100 per star. The costs differ per star, so a
            // wrong row shows up in the number of parts left.
            for (var star = 1; star <= 10; star++)
                AddRows(PlayerShipDictionary.Instance,
                    $$"""
                    {"id":{{id + 100 * star}},"ShipID":{{id}},"Star":{{star}},"HP":{{100 * star}},"Attack":10,
                     "UpStarConsume":[7,{{star}}],"pieceChange":[7,{{20 + star}}]}
                    """);
        }

        for (var level = 1; level <= 4; level++)
            AddRows(ShipUpLevelConfigDictionary.Instance, $$"""{"id":{{10000 + level}},"consume":[7,2],"addHP":{{level}},"addAttack":{{2 * level}}}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => recordedEvents.Add(string.Join(' ', args!)));
    }

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    private static int[] LineUpShipIds
        => [.. new[] { GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3 }.Select(static place => SetDataManager.Instance.GetData(place))];

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewShipIsChosenAndADuplicateBecomesParts()
    {
        foreach (var id in (int[])[ShipCId, ShipBId, ShipAId])
            PlayerShipControl.UnlockShip(id, 1, 1);
        // A new ship takes the first place and moves the others back, so the last one unlocked
        // comes first.
        Assert.Equal([ShipAId, ShipBId, ShipCId], LineUpShipIds);
        Assert.False(PlayerShipControl.TryUnlockShip(ShipDId));
        PartsItemId.GiveToPlayer(3);
        Assert.True(PlayerShipControl.TryUnlockShip(ShipDId));
        // The fourth ship pushes ship C out of the line-up, though it is still owned.
        Assert.Equal([ShipDId, ShipAId, ShipBId], LineUpShipIds);
        Assert.Equal([ShipDId + 100, ShipAId + 100, ShipBId + 100], StageDataManager.GetCurrentUseShip());
        PlayerShipControl.UnlockShip(ShipAId, 2, 1);
        // A second ship A with 2 stars turns into 20 + 2 = 22 parts and does not change the star
        // of the owned one. The 3 parts from before were spent on ship D.
        Assert.Equal((22, 1), (UserItemControl.I.GetItemNum(PartsItemId), PlayerShipControl.GetShipStar(ShipAId)));
        // No table row has the id 1, so nothing is added and the line-up stays as it was.
        PlayerShipControl.UnlockShip(1, 1, 1);
        Assert.Equal(4, PlayerShipControl.GetAllShip().Count);
        Assert.Equal([ShipDId, ShipAId, ShipBId], LineUpShipIds);
    }

    [Fact]
    public void ShipsChangePlaces()
    {
        foreach (var id in (int[])[ShipCId, ShipBId, ShipAId])
            PlayerShipControl.UnlockShip(id, 1, 1);
        // Ship C holds the third place, so it trades places with ship A.
        PlayerShipControl.SetBattleShipId(GlobalConst.SetShip1, ShipCId);
        Assert.Equal([ShipCId, ShipBId, ShipAId], LineUpShipIds);
        PlayerShipControl.SetBattleShipId(GlobalConst.SetShip1, ShipAId);
        PlayerShipControl.SetBattleShipId(GlobalConst.SetShip2, ShipCId);
        Assert.Equal([ShipAId, ShipCId, ShipAId], LineUpShipIds);
        PlayerShipControl.SetBattleShipId(GlobalConst.SetShip3, ShipBId);
        Assert.Equal([ShipAId, ShipCId, ShipBId], LineUpShipIds);
        Assert.False(PlayerShipControl.IsCanSwitchShip());

        PlayerShipControl.SetBattleShipId(GlobalConst.SetShip1, 0);
        Assert.Equal([0, ShipCId, ShipBId], LineUpShipIds);
        Assert.True(PlayerShipControl.IsCanSwitchShip());
        PlayerShipControl.CheckShipInBattle();
        // Only the first place has to be filled: ship C moves there from the second, which stays
        // empty although ship A is free.
        Assert.Equal([ShipCId, 0, ShipBId], LineUpShipIds);
        Assert.Equal((ShipCId, null), (PlayerShipControl.GetShipShowData(GlobalConst.SetShip1)?.id, PlayerShipControl.GetShipShowData(GlobalConst.SetShip2)));
    }

    [Fact]
    public void AMissingChosenShipIsReplacedByTheNextShip()
    {
        const int Lost = 99;
        PlayerShipControl.UnlockShip(ShipCId, 1, 1);
        // Overwrites the place of ship C with an id that the player doesn't own.
        SetDataManager.Instance.SetData(GlobalConst.SetShip1, Lost);
        PlayerShipControl.CheckShipInBattle();
        Assert.Equal((ShipCId, true), (LineUpShipIds[0], PlayerShipControl.IsCanFight()));
    }

    [Fact]
    public void APlayerWithoutAShipCannotFight()
    {
        PlayerShipControl.CheckShipInBattle();
        // Ship A is entered even though the player doesn't own it, so a filled first place is not
        // enough to fight.
        Assert.Equal([ShipAId, 0, 0], LineUpShipIds);
        Assert.False(PlayerShipControl.IsCanFight());
        PlayerShipControl.UnlockShip(ShipAId, 1, 1);
        Assert.True(PlayerShipControl.IsCanFight());
    }

    [Fact]
    public void ShipLevelsAreLimitedByTheChapterAndTheItemsHeld()
    {
        PlayerShipControl.UnlockShip(ShipAId, 1, 1);
        PartsItemId.GiveToPlayer(5);
        // Three levels are asked for at 2 parts each, but 5 parts pay for two. The result is the
        // number of levels gained, and 1 part is left.
        Assert.Equal(2, PlayerShipControl.UpLevelShip(ShipAId, 3));
        Assert.Equal((3, 1), (PlayerShipControl.GetShipData(ShipAId)!.Level, UserItemControl.I.GetItemNum(PartsItemId)));
        Assert.Equal(2, recordedEvents.Count(static line => line == $"A_Ship_Level_ 1 {ShipAId}"));
        // A ship that isn't owned gains nothing. At level 3, only the effect of level 2 is open.
        Assert.Equal((0, 1), (PlayerShipControl.UpLevelShip(ShipBId, 1), PlayerShipControl.GetShipDetalLv(ShipAId)));

        DailyDataControl.I.SetData(StrConst.ShipLevelUpADCount, 2);
        PlayerShipControl.UpLevelShipByAD(ShipAId);
        PlayerShipControl.UpLevelShipByAD(ShipAId);
        // The first call reaches the chapter's limit of 4 and uses up one of the two chances. The
        // second is refused there and must not cost the other one.
        Assert.Equal((4, 1), (PlayerShipControl.GetShipData(ShipAId)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        Assert.Equal((0, 2), (PlayerShipControl.UpLevelShip(ShipAId, 1), PlayerShipControl.GetShipDetalLv(ShipAId)));
    }

    [Fact]
    public void StarsAreBoughtUpToTheTenthAndChangeTheShipsForm()
    {
        PlayerShipControl.UnlockShip(ShipAId, 1, 1);
        PartsItemId.GiveToPlayer(50);
        var forms = new List<string> { PlayerShipControl.GetShipSprite(ShipAId) };
        while (PlayerShipControl.CheckShipCanUpStar(ShipAId))
        {
            Assert.True(PlayerShipControl.UpStarShip(PlayerShipControl.GetShipData(ShipAId)!.GetPlayerShip()!));
            forms.Add(PlayerShipControl.GetShipSprite(ShipAId));
        }

        // The form changes at stars 3 and 8.
        Assert.Equal("young young grown grown grown grown grown old old old", string.Join(' ', forms));
        Assert.False(PlayerShipControl.UpStarShip(PlayerShipControl.GetShipData(ShipAId)!.GetPlayerShip()!));
        // Each step is paid by the row of the current star, so nine steps cost 1 + 2 + ... + 9 =
        // 45 of the 50 parts.
        Assert.Equal((10, 5), (PlayerShipControl.GetShipStar(ShipAId), UserItemControl.I.GetItemNum(PartsItemId)));
        Assert.Equal(9, recordedEvents.Count(static line => line == $"A_Ship_Star_ 1 {ShipAId}"));
    }

    [Fact]
    public void AllOwnedShipsAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        PlayerShipControl.UnlockShip(ShipAId, 2, 4);
        PlayerShipControl.UnlockShip(ShipBId, 1, 1);
        // One charged slot counts only the first of the two entries in the row below, so ship B
        // gets 1000 HP and not 2000.
        PlayDataManager.Instance.SetData(StrConst.ShipSlotLevel + ShipBId, 1);
        AddRows(PlayerRankUpDictionary.Instance, $$"""{"id":{{ShipBId}},"SlotProp":"1_1000,1_1000"}""");
        var sum = PlayerShipControl.GetCount(force: false);
        // Ship A gives 200 for its stars, 4 for its level and 5 from its effect, and ship B 100 +
        // 1 + 1000. The critical rate comes from ship A alone, since ship B is below level 4.
        Assert.Equal((200 + 4 + 5 + 100 + 1 + 1000, 10 + 8 + 10 + 2, 30), (sum.HP, sum.Attack, sum.CritPer));
        Assert.False(PlayerShipControl.IsDirty());
        // With HP_F at 1, these ranks equal each ship's HP. Ship C isn't owned and is rated as if
        // it had one star and level 1: 100 + 1.
        Assert.Equal(
            (209, 1101, 101),
            (PlayerShipControl.GetTargetShipRank(ShipAId), PlayerShipControl.GetTargetShipRank(ShipBId), PlayerShipControl.GetTargetShipRank(ShipCId)));

        // If the tables don't know a ship's level, the rest of its power must still count.
        PlayerShipControl.GetShipData(ShipAId)!.Level = 9;
        // Level 9 has no row 10009, so its 4 HP are lost, but the stars and the effect still give
        // 200 + 5.
        Assert.Equal(205, PlayerShipControl.GetTargetShipRank(ShipAId));
        Assert.Single(game.LogLines, static line => line.Contains("10009 为空"));
    }
}
