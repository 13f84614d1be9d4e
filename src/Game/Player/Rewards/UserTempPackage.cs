namespace Proj_pavik;

/// <summary>A reward that waits to be taken.</summary>
public sealed class UserTempPackage
{
    public int mItemNum;

    /// <summary>The piece itself, where the item stands for one.</summary>
    public EquipmentRunTimeData? mEquipment;

    /// <summary>The ship's row, the wingman or the pilot for whom the item stands.</summary>
    public int mWingmanID;

    public UserTempPackage() { }

    public UserTempPackage(int itemId, int count, EquipmentRunTimeData? equipment = null, int wingmanId = 0)
        => (mItemID, mItemNum, mEquipment, mWingmanID) = (itemId, count, equipment, wingmanId);

    public UserTempPackage(UserTempPackage other) : this(other.mItemID, other.mItemNum, other.mEquipment, other.mWingmanID) => (Window, Way) = (other.Window, other.Way);

    /// <summary>A saved reward; where the kind of its equipment is gone, the item stands for another piece.</summary>
    public UserTempPackage(TempDataForSave saved) : this(saved.mItemID, saved.mItemNum, equipment: null, saved.mWingmanID)
    {
        if (saved.mEquipment is { } piece && EquipmentDictionary.GetParam(piece.ConfigID) is { } row)
            mEquipment = new EquipmentRunTimeData(piece, row);
    }

    public int mItemID
    {
        get;
        set => mSTRItem = STRItemDictionary.GetParam(field = value);
    }

    public STRItem? mSTRItem { get; private set; }

    /// <summary>The window that shows it, now or later, see <see cref="TempDataManager.KeepFor{TWindow}"/>.</summary>
    public Type? Window { get; set; }

    /// <summary>How it is booked, where whoever brought it has said so.</summary>
    public ItemWayInfo? Way { get; set; }

    public TempDataForSave ToSave() => new() { mItemID = mItemID, mItemNum = mItemNum, mEquipment = mEquipment?.ToSaveData(), mWingmanID = mWingmanID };
}
