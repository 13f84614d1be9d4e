namespace Proj_pavik;

/// <summary>The types of items, which decide what happens when the player receives an item. Items with any other number are put into the bag.</summary>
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
