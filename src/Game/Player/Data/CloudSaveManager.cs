using System.Collections;
using Proj_pavik.Notify;

namespace Proj_pavik;

/// <summary>Loads and saves the player's record, on this device and on the server: fills the data classes of all features, or collects their data.</summary>
[ModelRegister("Proj_pavik")]
public sealed partial class CloudSaveManager : DataManagerBase
{
    private CloudData_Save? currentSave;
    private string pendingSaveText = "";
    private Action? loadCallback;
    private bool isLoadRequested;
    private bool savesEmptyText;
    private int saveCount;

    /// <summary>The manager of the present game.</summary>
    public static CloudSaveManager Instance => PerGame<InstanceHolder>.Instance.Manager;

    /// <summary>Whether an empty text is saved instead of the record. Only for tests of the game.</summary>
    public static bool SaveEmpty
    {
        get => Instance.savesEmptyText;
        set => Instance.savesEmptyText = value;
    }

    /// <summary>The version of the game for the next save. After an older save was loaded, it is the older version until the player is at home.</summary>
    public int GameVersion { get; set; }

    /// <summary>The version of the game with which the player began; 0 if no record is loaded yet.</summary>
    public int CreateVersion => currentSave?.CreateVersion ?? 0;

    /// <summary>A message to the player about the record, as a key of <see cref="FerroxLang"/>; empty if there is no problem.</summary>
    internal string ProblemNoticeKey { get; set; } = "";

    public override void OnInit()
    {
        PerGame<InstanceHolder>.Instance.Manager = this;
        UpdataData(fromServer: true);
    }

    public override void OnSave()
    {
        SaveToCloud();
        NotifyControl.I.SaveAppNotify();
    }

    public override void OnRelease()
    {
        currentSave = null;
        CountdownManager.Instance.OnRelease();
    }

    /// <summary>Loads the player's record, or creates a new one, and calls back when all data classes are filled.</summary>
    public void LoadSaveData(Action? onLoaded)
    {
        loadCallback = onLoaded;
        isLoadRequested = true;
        if (RiRodiDoruRadudu.Instance.OpenAccount && pendingSaveText.Length > 0)
            LoadSaveDataStr(pendingSaveText);
        else
            UpdataData(fromServer: false);
    }

    /// <summary>Forgets the record that is waiting to be loaded, because another player may be about to log in.</summary>
    public void OnSwitchAccount()
    {
        if (isLoadRequested)
            pendingSaveText = "";
    }

    public void SaveToCloud() => Save("存储到云上数据");

    public void SaveToLocal() => Save("存储到本地数据");

    /// <summary>Like <see cref="SaveToCloud"/>, but without a long frame: collects the data in this frame, and writes them in the next one.</summary>
    public IEnumerator SaveInSteps()
    {
        if (!CanSave)
            yield break;
        var text = CollectSaveText();
        var record = currentSave;
        saveCount++;
        var number = saveCount;
        yield return null;
        // If the game was saved or loaded in the meantime, this text is out of date.
        if (CanSave && saveCount == number && currentSave == record)
            FileManager.Instance.SaveInBackground(() => SaveLocalData(text));
    }

    /// <summary>The text that would be saved now.</summary>
    public string GetAllDataInfo() => savesEmptyText ? "" : currentSave?.SaveRuntime(GameVersion) ?? ReadLocalData();

    protected override bool HasOwnUnreadableFileNotice(string path) => path == FilePath;

    protected override void UpdateDataCallBack(string text)
    {
        // Replaces the earlier text even if the new one is empty, because the earlier one may belong to another player.
        pendingSaveText = text;
        if (isLoadRequested)
            LoadSaveDataStr(text);
    }

    // Before the record is loaded there is nothing new to save.
    private bool CanSave => (currentSave is not null || savesEmptyText || !SaveLocal)
        && LoginControl.I.SwitchSuccessState != SwitchState.Start && !(DataManagerPool.DisableGlobalSave && SaveLocal);

    private void Save(string note)
    {
        if (!CanSave)
            return;
        CLog.GameModelLog(note);
        saveCount++;
        SaveLocalData(CollectSaveText());
    }

    private string CollectSaveText()
    {
        if (currentSave is { } record)
        {
            record.Account = GlobalData.LoginUserID;
            record.DataVersion = GetNextVersion();
        }

        // Counts the missions of the player's first week now, because the player may not come back before that week is over.
        SevenDailySignControl.I.FinishMissionsByDay();
        return GetAllDataInfo();
    }

    public void LoadSaveDataStr(string text)
    {
        // While currentSave is null, nothing is saved. Otherwise a record that is only half loaded could replace the whole one.
        currentSave = null;
        pendingSaveText = "";
        var version = RiRodiDoruRadudu.Instance.GameVersion;
        var saved = ParseOrRecoverRecord(ref text);
        var isNewSave = saved is null;
        var record = saved ?? new CloudData_Save { CreateVersion = version, GameVersion = version };
        if (record.CreateVersion == 0)
            record.CreateVersion = record.GameVersion;
        if (record.GameVersion != version)
            record.VersionSaveTime = 0;
        GameVersion = Math.Min(record.GameVersion, version);
        UpdateProblemNotice(isNewSave, isEarlier: text == restoredSaveText);

        SetDataManager.Instance.OnInit(record.setData, isNewSave);
        UserDataManager.Instance.OnInit(record.userData, isNewSave);
        DailyDataManager.Instance.OnInit(record.dailyData, isNewSave);
        PlayDataManager.Instance.OnInit(record.playData, isNewSave);
        TempDataManager.Instance.OnInit(record.tempData, isNewSave: false);
        CountdownManager.Instance.OnInit(record.countdownData, isNewSave);
        ExploreDataManager.ExploreSave = record.ExploreSave;
        SaveMigration.Run(GameVersion);
        if (isNewSave && PavikMainControl.NewPlayersBeginAtHome)
            PlayDataManager.Instance.SetData(PavikMainControl.FirstPlayKey, 1);
        record.ClearFeatureData();
        currentSave = record;

        var loaded = loadCallback;
        loadCallback = null;
        loaded?.Invoke();
    }

    private void UpdateProblemNotice(bool isNewSave, bool isEarlier)
    {
        if (Runtime.Current.Options.IsDataTemporary)
            ProblemNoticeKey = "FX.SavedDataTemporary";
        else if (IsUnreadable)
            ProblemNoticeKey = "FX.SavedDataHeld";
        else if (IsDataLost && isNewSave)
            ProblemNoticeKey = "FX.SavedDataLost";
        else if (IsDataLost)
            ProblemNoticeKey = isEarlier ? "FX.SavedDataEarlier" : "FX.SavedDataRestored";
        else if (HadServerConflict)
            ProblemNoticeKey = "FX.SavedDataParted";
        IsDataLost = false;
        HadServerConflict = false;
    }

    /// <param name="text">The saved text. If it is damaged, it is replaced by that of the last undamaged record.</param>
    private CloudData_Save? ParseOrRecoverRecord(ref string text)
    {
        if (text.Length == 0)
            return null;
        try
        {
            var isWhole = true;
            var record = CloudData_Save.Read(text, failure =>
            {
                isWhole = false;
                Log.Error($"A value of the player's record is left out: {failure}.");
            });
            if (!isWhole && (record.userData is null || record.playData is null))
                throw new InvalidDataException("The record has no userData or no playData.");
            // Keeps a copy, because the next save overwrites this text.
            if (isWhole)
                SaveBackup(text);
            else
                FileCryptoHelper.SaveLocalDataFile(DataKey + "_unfitting", text, AutoSyn);
            // A newer version of the game has saved this record. The next save would lose all values that this version doesn't know, so a copy is kept.
            if (record.GameVersion > RiRodiDoruRadudu.Instance.GameVersion)
                BackupCopies.AddCopy(DataKey, text, AutoSyn);
            return record;
        }
        catch (Exception failure) when (CloudData_Save.IsCorruptionError(failure))
        {
            text = QuarantineAndRecover($"The player's record cannot be read: {failure.Message}");
            return CloudData_Save.Create(text);
        }
    }

    private sealed class InstanceHolder
    {
        public CloudSaveManager Manager = new();
    }
}
