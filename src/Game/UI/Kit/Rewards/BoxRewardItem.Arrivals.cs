/*
 * Opens the window that presents a ship, wingman or pilot, and swaps the reward for a substitute
 * if the player has it. ShowWingmanObtain chooses both by ItemType and the package's mWingmanID,
 * so SetData must have run before. ChangeTo then rewrites that same package object and redraws the
 * cell.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>New ships, wingmen and pilots present themselves; those that the player has turn into something else.</content>
public sealed partial class BoxRewardItem
{
    /// <summary>
    /// Added to a pilot's id to get the key of its star row: pilot 7 reads row 107.
    /// </summary>
    private const int FirstStar = 100;

    public void ShowWingmanObtain()
    {
        if (TempPackage is null || !(CheckIsWingman || CheckIsPilot))
            return;
        var id = TempPackage.mWingmanID;
        var windows = FerroxEntry.GetModule<UIModule>();
        switch (ItemType)
        {
            case STRItemType.PlayerShip when PlayerShipDictionary.GetParam(id) is { } ship:
                windows.Show<GetShipUI>(ItemType, ship);
                if (PlayerShipControl.I.GetShipData(ship.ShipID) is not null)
                    ChangeTo(ship.pieceChange);
                break;
            case STRItemType.WingMan when WingmanDictionary.GetParam(id) is { } wingman:
                windows.Show<GetShipUI>(ItemType, wingman);
                if (WingmanControl.I.CheckOwnWingman(id))
                    ChangeTo(wingman.ExtraId);
                break;
            case STRItemType.PilotPlayer:
                windows.Show<PilotShowUI>(id);
                if (PilotControl.I.CheckOwnPilot(id))
                    ChangeTo(PilotStarConfigDictionary.GetParam(id + FirstStar)?.PieceChange);
                break;
        }
    }

    /// <summary>
    /// Expects an item id and a count: [2001, 30] makes the reward 30 of item 2001. Null or fewer
    /// than two entries change nothing.
    /// </summary>
    private void ChangeTo(int[]? itemAndCount)
    {
        if (itemAndCount is not [var item, var number, ..])
            return;
        (TempPackage!.mItemID, TempPackage.mItemNum, TempPackage.mWingmanID) = (item, number, 0);
        CheckIsWingman = CheckIsPilot = false;
        SetData(TempPackage, showName);
    }
}
