/*
 * Checks what a new player owns, what is still there after a restart, and how a save is treated
 * that holds things the tables don't know. Each test gets a PlayerRun with a started game and
 * reads the game's managers directly. CloseAndRestart ends the game in the regular way, while
 * RestartAndRunUntil stands for a killed program, which keeps only what was saved earlier.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PossessionTests : IDisposable
{
    private readonly PlayerRun player = new();

    /// <summary>
    /// The live list, so writing to it changes the player's items without the game's own item
    /// methods.
    /// </summary>
    private static OrderedDictionary<int, int> OwnedItems => UserDataManager.Instance.RunTimeData.userItem_EncryptList;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AnAccountNumberDoesNotCountAsAName()
    {
        // "0" is the name that a new player starts with, and an account's number can also stand in
        // the name's place. Neither was chosen by the player.
        GlobalData.LoginUserID = "2596139754491596";
        Assert.Equal([false, false, true], new[] { "0", GlobalData.LoginUserID, "Ada" }.Select(static name =>
        {
            UserDataManager.Instance.UserNickName = name;
            return UserDataManager.Instance.HasChosenName;
        }));
    }

    [Fact]
    public void ThePlayersPossessionsSurviveARestart()
    {
        var begun = UserDataManager.Instance.RunTimeData;
        Assert.Equal((1, "0", 1, 1), (begun.UserID, begun.UserNickName, begun.UserShipDic[50002].Star, begun.UserShipDic[50002].Level));
        var constants = ConfigMgr.Instance.constSettingConfig;
        // Compares the whole list, so a new player must have exactly these three items, in this
        // order.
        Assert.Equal(
            [(1000, constants.EnergyMax), (1001, constants.BaseGold), (1002, constants.BaseDiamond)],
            OwnedItems.Select(static item => (item.Key, item.Value)));
        Assert.Equal(50002, SetDataManager.Instance.GetData(GlobalConst.SetShip1));

        // The quotes and the character outside ASCII would break if the save were escaped or
        // encoded wrongly.
        begun.UserNickName = "Ada \"星\"";
        begun.userItem_EncryptList[1001] = 77;
        // A zero isn't told apart from a missing entry after the restart: GetData is asked below
        // with the default 1 and gives 1.
        SetDataManager.Instance.SetData("Slot_3", 0);
        // Set to tomorrow, so that no further point of energy comes during this test.
        var lastPoint = SetDataManager.Instance.LastEnergyRecovryTime = DateTools.GetCurrentTotalSecond_Long() + (24 * 60 * 60);
        ExploreSystemControl.DataFacade.SetData("Seen", 3);
        ExploreSystemControl.DataFacade.SaveData();
        var (number, rank) = AddAndEquipBestPiece();
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        // The clock moves on by the same day that was added to lastPoint, so hardly any time has
        // passed since that point and it must come back unchanged.
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(("Ada \"星\"", 77, 1, lastPoint, 3), (UserDataManager.Instance.UserNickName, OwnedItems[1001],
            SetDataManager.Instance.GetData("Slot_3", 1), SetDataManager.Instance.LastEnergyRecovryTime, ExploreSystemControl.DataFacade.GetData("Seen")));
        var worn = EquipmentControl.I.CurrentEquipment.Single(static piece => piece is not null)!;
        // The power is worked out anew from the loaded data, so an equal value shows that nothing
        // that counts for it was lost.
        Assert.Equal((number, rank, power), (worn.EQID, worn.Rank, PlayerPropertiesManager.Instance.GetTotalRank()));
        Assert.Equal((2000, 2000), (CloudSaveManager.Instance.CreateVersion, CloudSaveManager.Instance.GameVersion));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void PurchasesAtHomeSurviveAKilledProgram()
    {
        OwnedItems[1001] = 100;
        Buy();
        // During a battle nothing is saved, because no frame may wait for the disk.
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        Buy();
        player.RestartAndRunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.Home));
        // Only the purchase at home is left: 100 - 30 = 70 gold and 2 of item 1071. With the one
        // from the battle it would be 40 and 4.
        Assert.Equal((70, 2), (OwnedItems[1001], UserItemControl.I.GetItemNum(1071)));

        void Buy()
        {
            Assert.True(UserItemControl.I.TryUseItem(ItemWayInfo.Default, 1001, 30, showLack: false));
            UserItemControl.I.AddItem(new UserItemData(1071, 2), ItemWayInfo.Default);
            // The purchase itself doesn't wait for the disk, so the game needs some frames to save
            // it.
            player.Game.RunFrames(25);
        }
    }

    [Fact]
    public void ANewPlayerCanFight()
    {
        Assert.True(PlayerShipControl.I.IsCanFight());
        // One ship is chosen and the two other places are empty. 50102 is a row of
        // PlayerShipDictionary, not the ship's own ID 50002.
        Assert.Equal([50102, 0, 0], StageDataManager.GetCurrentUseShip());
        var constants = ConfigMgr.Instance.constSettingConfig;
        var star = PlayerShipDictionary.GetParam(50102)!;
        var level = ShipUpLevelConfigDictionary.GetParam(10001)!;
        var all = PlayerPropertiesManager.Instance.GetAll(force: false);
        // Health and attack are each the sum of the base value, the row for the ship's stars and
        // the row for its level.
        Assert.Equal((constants.BaseHp + star.HP + level.addHP, constants.BaseAtk + star.Attack + level.addAttack), (all.HP, all.Attack));
        Assert.InRange(PlayerPropertiesManager.Instance.GetTotalRank(), MissionDictionary.GetParam(1001)!.Recpower, int.MaxValue);
    }

    [Fact]
    public void PossessionsUnknownToTheTablesStayInTheSave()
    {
        UserDataManager.Instance.OnInit(new UserSaveData
        {
            UserID = 1,
            UserNickName = " ",
            userItem_EncryptList = [new UserItemData(1001, -5), new UserItemData(99, 3)],
            userShipList = [new UserShipData(50002, 1, 0), null!, new UserShipData(99, 1, 1)],
            userEquipmentDataList = [new UserEquipmentData { EQID = 4, ConfigID = 99, ExtraEP = [7] }],
            userPilotDataList = [new UserPilotData(99, 1, 1), new UserPilotData(1, 16, 999)],
        }, isNewSave: false);
        // Each of the eight entries above has a fault, and eight errors are reported: the 2 items,
        // 3 ships, 1 piece of equipment and 2 pilots.
        Assert.Equal(8, player.Game.Errors.Count);
        var has = UserDataManager.Instance.RunTimeData;
        // Wrong numbers are brought into range: -5 items become 0 and level 0 becomes 1. The
        // unknown item keeps its count, but unknown ships and equipment are not among the things
        // that can be used.
        Assert.Equal((0, 3, 1, 0), (OwnedItems[1001], OwnedItems[99], Assert.Single(has.UserShipDic).Value.Level, has.EquipmentRunTimeDataDic.Count));
        var pilot = Assert.Single(has.UserPilotDic).Value;
        // The 16 stars are cut to 15, and level 999 to one that has a row in the table.
        Assert.Equal((15, true), (pilot.Star, pilot.GetPilotLevelConfig() is not null));
        // What the tables don't know is put back into the record behind the known entries, with
        // its details, so that it isn't lost by saving. The blank name becomes "0".
        var saved = UserDataManager.Instance.OnSave();
        Assert.Equal(
            (99, 7, 99, "0"),
            (saved.userShipList![1].ShipID, saved.userEquipmentDataList![0].ExtraEP[0], saved.userPilotDataList![1].PilotID, saved.UserNickName));
    }

    private static (int Number, int Rank) AddAndEquipBestPiece()
    {
        var piece = EquipmentRollManager.Generators(EquipmentDictionary.GetParamList()[^1]);
        // The piece gets the level from its table row before CalRank, because the rank is compared
        // later and must belong to this level. It must be owned before it can be worn.
        piece.Level = piece.equipment.Level;
        piece.CalRank();
        EquipmentControl.I.AddEquipment(piece);
        EquipmentControl.I.WearEquipment(piece);
        return (piece.EQID, piece.Rank);
    }
}
