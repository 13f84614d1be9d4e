/*
 * Gives each video reward an explicit number, so reordering the members or inserting one between
 * them leaves the other values unchanged.
 */
namespace CommonGameModule;

/// <summary>The rewards that the server gives for a watched video.</summary>
public enum ADFuncConst
{
    /// <summary>
    /// Numbering starts at 1, so an unset field of this type, which holds 0, equals no member.
    /// </summary>
    ADNoFunc = 1,
    BoxMultiGetReward = 2,
    SignDateMulti = 3,
    MultiSignSrvday = 4,
    MultiSignLoginDay = 5,
    PassportMultiGetReward = 6,
    DailyTaskMultiGetReward = 7,
    Box_VideoClearCD = 8,
    Box_VideoOpen = 9,
    SignDateRetro = 10,
    SignSrvdayRetro = 11,
    SignLoginDay = 12,
    MultiSignDateRetro = 13,
    MultiSignSrvdayRetro = 14,
    MultiSignLogindayRetro = 15,
    Passport_Advance = 16,
    PassPort_Upgrade = 17,
    DailyTask_RefreshTask = 18,
}
