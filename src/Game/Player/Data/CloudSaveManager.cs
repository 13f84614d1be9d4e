using System.Collections;
using Proj_pavik.Notify;

namespace Proj_pavik;

/// <summary>The player's whole record, on the device and with the server: it fills all stores from it and gathers it from them.</summary>
[ModelRegister("Proj_pavik")]
public sealed partial class CloudSaveManager : DataManagerBase
{
    private CloudData_Save? currentSave;
    private string pendingSaveText = "";
    private Action? loadCallback;
    private bool isLoadRequested;
    private bool savesNothing;
    private int saves;

    /// <summary>The one of this game.</summary>
    public static CloudSaveManager Instance => PerGame<Present>.Instance.Manager;

    /// <summary>For tests of the game: from now on an empty text is saved in place of the record.</summary>
    public static bool SaveEmpty
    {
        get => Instance.savesNothing;
        set => Instance.savesNothing = value;
    }

    /// <summary>The version that the next save is marked with: that of an older save until the player has come home.</summary>
    public int GameVersion { get; set; }

    /// <summary>The version with which the player began; 0 before there is a record.</summary>
    public int CreateVersion => currentSave?.CreateVersion ?? 0;

    /// <summary>What the player must hear of the record, as a key of <see cref="FerroxLang"/>; empty while all is well.</summary>
    internal string News { get; set; } = "";

    public override void OnInit()
    {
        PerGame<Present>.Instance.Manager = this;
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

    /// <summary>The callback comes when all stores hold the player's record, or a new one.</summary>
    public void LoadSaveData(Action? onLoaded)
    {
        loadCallback = onLoaded;
        isLoadRequested = true;
        if (RiRodiDoruRadudu.Instance.OpenAccount && pendingSaveText.Length > 0)
            LoadSaveDataStr(pendingSaveText);
        else
            UpdataData(fromServer: false);
    }

    /// <summary>Somebody else may be about to log in, whose record is on its way.</summary>
    public void OnSwitchAccount()
    {
        if (isLoadRequested)
            pendingSaveText = "";
    }

    public void SaveToCloud() => Save("存储到云上数据");

    public void SaveToLocal() => Save("存储到本地数据");

    /// <summary>As <see cref="SaveToCloud"/>, for moments that must not halt: the record is gathered in this frame and written in the next.</summary>
    public IEnumerator SaveInSteps()
    {
        if (!CanSave)
            yield break;
        var (text, record, number) = (Gather(), currentSave, ++saves);
        yield return null;
        // Whoever has saved or loaded meanwhile knows more.
        if (CanSave && saves == number && currentSave == record)
            FileManager.Instance.SaveSoon(() => SaveLocalData(text));
    }

    /// <summary>What a save writes now.</summary>
    public string GetAllDataInfo() => savesNothing ? "" : currentSave?.SaveRuntime(GameVersion) ?? ReadLocalData();

    protected override bool TellsOfHeldFile(string path) => path == FilePath;

    protected override void UpdateDataCallBack(string text)
    {
        // Also an empty one: what was here before may be another player's.
        pendingSaveText = text;
        if (isLoadRequested)
            LoadSaveDataStr(text);
    }

    // Before a load the file holds all there is.
    private bool CanSave => (currentSave is not null || savesNothing || !SaveLocal)
        && LoginControl.I.SwitchSuccessState != SwitchState.Start && !(DataManagerPool.DisableGlobalSave && SaveLocal);

    private void Save(string note)
    {
        if (!CanSave)
            return;
        CLog.GameModelLog(note);
        saves++;
        SaveLocalData(Gather());
    }

    private string Gather()
    {
        if (currentSave is { } record)
            (record.Account, record.DataVersion) = (GlobalData.LoginUserID, NextVersion());
        // Whoever leaves now may only come back after that week.
        SevenDailySignControl.I.FinishMissionsByDay();
        return GetAllDataInfo();
    }

    public void LoadSaveDataStr(string text)
    {
        // Nothing is saved until all stores are filled: half a record would replace the whole one.
        currentSave = null;
        pendingSaveText = "";
        var version = RiRodiDoruRadudu.Instance.GameVersion;
        var saved = ReadRecord(ref text);
        var isNewSave = saved is null;
        var record = saved ?? new CloudData_Save { CreateVersion = version, GameVersion = version };
        if (record.CreateVersion == 0)
            record.CreateVersion = record.GameVersion;
        if (record.GameVersion != version)
            record.VersionSaveTime = 0;
        GameVersion = Math.Min(record.GameVersion, version);
        ChooseNews(isNewSave, isEarlier: text == earlier);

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
        record.DropParts();
        currentSave = record;

        var loaded = loadCallback;
        loadCallback = null;
        loaded?.Invoke();
    }

    private void ChooseNews(bool isNewSave, bool isEarlier)
    {
        if (Runtime.Current.Options.IsDataTemporary)
            News = "FX.SavedDataTemporary";
        else if (IsHeld)
            News = "FX.SavedDataHeld";
        else if (IsLost)
            News = isNewSave ? "FX.SavedDataLost" : isEarlier ? "FX.SavedDataEarlier" : "FX.SavedDataRestored";
        else if (HasParted)
            News = "FX.SavedDataParted";
        (IsLost, HasParted) = (false, false);
    }

    /// <param name="text">Becomes that of the last whole record if it is damaged.</param>
    private CloudData_Save? ReadRecord(ref string text)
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
                throw new InvalidDataException("What the player has or has done is missing.");
            // The next save takes its place here.
            if (isWhole)
                KeepWhole(text);
            else
                FileCryptoHelper.SaveLocalDataFile(DataKey + "_unfitting", text, AutoSyn);
            // Nor does this version write what only a newer one knows.
            if (record.GameVersion > RiRodiDoruRadudu.Instance.GameVersion)
                AsideCopies.Keep(DataKey, text, AutoSyn);
            return record;
        }
        catch (Exception failure) when (CloudData_Save.IsDamage(failure))
        {
            text = SetAside($"The player's record cannot be read: {failure.Message}");
            return CloudData_Save.Create(text);
        }
    }

    private sealed class Present
    {
        public CloudSaveManager Manager = new();
    }
}
