namespace Proj_pavik;

/// <summary>How an item is delivered; other numbers go into the bag.</summary>
public enum STRItemType
{
    ToName = 2,
    StrengthenBeforeGame = 3,
    GiftPack = 4,
    ChangeToEquipment = 5,
    PlayerShip = 6,
    WingMan = 7,
    RandomItem = 8,
    RandomSameNum = 9,
    PassiveConvert = 10,
    PilotPlayer = 11,
}
