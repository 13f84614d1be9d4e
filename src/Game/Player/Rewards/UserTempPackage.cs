namespace Proj_pavik;

/// <summary>A reward that was earned but not yet given to the player.</summary>
public sealed class UserTempPackage
{
    public int mItemNum;

    /// <summary>The piece of equipment, if the item stands for one.</summary>
    public EquipmentRunTimeData? mEquipment;

    /// <summary>The id of the ship's row, of the wingman or of the pilot for which the item stands.</summary>
    public int mWingmanID;

    public UserTempPackage() { }

    public UserTempPackage(int itemId, int count, EquipmentRunTimeData? equipment = null, int wingmanId = 0)
    {
        mItemID = itemId;
        mItemNum = count;
        mEquipment = equipment;
        mWingmanID = wingmanId;
    }

    public UserTempPackage(UserTempPackage other) : this(other.mItemID, other.mItemNum, other.mEquipment, other.mWingmanID)
    {
        ReservingWindowType = other.ReservingWindowType;
        Reason = other.Reason;
    }

    /// <summary>Creates a reward from saved data. If the table no longer contains its equipment, the item is replaced by a new piece later.</summary>
    public UserTempPackage(TempDataForSave saved) : this(saved.mItemID, saved.mItemNum, equipment: null, saved.mWingmanID)
    {
        if (saved.mEquipment is { } piece && EquipmentDictionary.GetParam(piece.ConfigID) is { } row)
            mEquipment = new EquipmentRunTimeData(piece, row);
    }

    public int mItemID
    {
        get;
        set
        {
            field = value;
            mSTRItem = STRItemDictionary.GetParam(value);
        }
    }

    public STRItem? mSTRItem { get; private set; }

    /// <summary>The window for which the reward is reserved, see <see cref="TempDataManager.ReserveFor{TWindow}"/>.</summary>
    public Type? ReservingWindowType { get; set; }

    /// <summary>The reason why the player gets the reward, if the code that added it has set one.</summary>
    public ItemWayInfo? Reason { get; set; }

    public TempDataForSave ToSave() => new() { mItemID = mItemID, mItemNum = mItemNum, mEquipment = mEquipment?.ToSaveData(), mWingmanID = mWingmanID };
}
