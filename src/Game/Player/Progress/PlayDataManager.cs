/*
 * Keeps named integers in one register, which OnInit replaces on load and OnSave turns back into
 * an array. Without saved data, OnInit first writes starting values; the mission checks run after
 * that in either case. SetData and AddData also invalidate the furthest missions if the key
 * affects them.
 */
namespace Proj_pavik;

/// <summary>Stores the player's progress as counters and states by name.</summary>
public sealed partial class PlayDataManager : Singleton<PlayDataManager>
{
    private const int FirstMissionId = 1001;

    private DataRegister dataRegister = new();

    public void OnInit(PlayData_Save? saved, bool isNewSave)
    {
        dataRegister = new DataRegister(saved?.stringIntKVList);
        // The new register didn't go through SetData, so nothing else invalidates what came from
        // the former one.
        InvalidateFurthestMissions();
        if (saved is null)
            InitNewProgress(isNewSave);
        CheckOldMissionData();
        RepairSelectedMission();
    }

    public PlayData_Save OnSave() => new() { stringIntKVList = dataRegister.ToArray() };

    /// <summary>
    /// A missing key reads as 0, just like a stored 0.
    /// </summary>
    public int GetData(string key) => dataRegister.GetValue(key, 0);

    public void SetData(string key, int value)
    {
        dataRegister.SetData(key, value);
        InvalidateFurthestMissionsIfAffected(key);
    }

    public void AddData(string key, int amount)
    {
        dataRegister.AddData(key, amount);
        InvalidateFurthestMissionsIfAffected(key);
    }

    private void InitNewProgress(bool isNewSave)
    {
        SetMissionFinishState(FirstMissionId, MissionFinishState.Unlock);
        SevenDailySignControl.I.InitSignMissions();
        SetData(StrConst.SevenDaySignShow, 1);
        var days = DailyDataManager.Instance;
        days.SetData(StrConst.loginDay, 1);
        // Progress can be missing from a save that isn't new; its first and last login times
        // aren't set here.
        if (!isNewSave)
            return;
        var today = SevenDailySignControl.GetForeTime(DateTools.GetCurrentTotalSecond_Long());
        days.SetTimeSpan(StrConst.FirstLoginDay, today);
        days.SetTimeSpan(StrConst.lastLoginTime, today);
    }
}
