/*
 * Builds a large player record from a fixed seed and times three things the game does with it:
 * loading it, turning it into text, and saving it. Each preparation first calls `LoadTestRecord`,
 * which writes the record to disk and loads it into the one `CloudSaveManager` instance. The timed
 * actions then work on that shared instance, so they rely on the preparation having run before
 * them.
 */
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures how the record of a player who owns everything is loaded from the disk and saved.</summary>
internal static class PlayerRecordBenchmark
{
    private const int EquipmentCount = 500;
    private const int CounterCount = 5_000;
    private const int MailCount = 100;
    private const int ShipAndPilotCount = 20;
    private const int SettingCount = 300;
    private const int MaxRecordLength = 200_000;

    public static Action PrepareLoading()
    {
        // After loading, the game saves the record itself, so the timed loads read a file in the
        // form that the game writes.
        LoadTestRecord();
        CloudSaveManager.Instance.SaveToLocal();
        return static () => CloudSaveManager.Instance.LoadSaveData(null);
    }

    public static Action PrepareSerialization()
    {
        // Only the making of the text is timed here; nothing is written to the disk in the timed
        // call.
        LoadTestRecord();
        return static () => CloudSaveManager.Instance.GetAllDataInfo();
    }

    /// <summary>Turns the record into text and writes that to the disk.</summary>
    public static Action PrepareSaving()
    {
        LoadTestRecord();
        return static () => CloudSaveManager.Instance.SaveToLocal();
    }

    private static void LoadTestRecord()
    {
        // The saves go into a folder beside the program. The game's name and path, the login state
        // and the equipment table are set before the record is written and loaded.
        _ = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1, DataFolder = Path.Combine(AppContext.BaseDirectory, "saves") });
        AppSetting.MineGameName = "Proj_pavik";
        GamePath.Instance.FindMineGamePath();
        LoginControl.I.SwitchSuccessState = SwitchState.Success;
        // Defines the one equipment entry that all generated equipment refers to through
        // `ConfigID` 1. Its level is 60, and the generated levels run from 0 to 59.
        EquipmentDictionary.Instance.TempInit("""{"id":1,"Level":60}""");
        FileCryptoHelper.SaveLocalDataFile(nameof(CloudSaveManager), JsonFieldSerializer.Write(CreateRecord()), isOfUser: true);
        CloudSaveManager.Instance.LoadSaveData(null);
        // Measures the text made from the loaded record, not the one written above, and stops the
        // benchmark if it is over the limit.
        var length = CloudSaveManager.Instance.GetAllDataInfo().Length;
        if (length > MaxRecordLength)
            throw new InvalidDataException($"The text of a full record has {length} letters, but the limit is {MaxRecordLength}.");
    }

    private static CloudSaveManager.CloudData_Save CreateRecord()
    {
        // All random values come from this one generator in the order of the initializers below,
        // so moving or adding a draw changes the values after it.
        var random = new Random(1);
        return new CloudSaveManager.CloudData_Save
        {
            CreateVersion = 2000,
            GameVersion = 2000,
            setData = new SetData_Save { stringIntKVList = CreateValues("WingmanLevel_", SettingCount) },
            playData = new PlayData_Save { stringIntKVList = CreateValues("P_M1", CounterCount) },
            dailyData = new DailyData_Save { stringIntKVList = CreateValues("DailySweepCount_", SettingCount) },
            userData = new UserSaveData
            {
                UserID = 1,
                userItem_EncryptList = [.. CreateMany(SettingCount, id => new UserItemData(1000 + id, random.Next(100_000)))],
                userShipList = [.. CreateMany(ShipAndPilotCount, id => new UserShipData(50002 + id, 5, random.Next(1, 100)))],
                userPilotDataList = [.. CreateMany(ShipAndPilotCount, id => new UserPilotData(1 + id, 5, random.Next(1, 100)))],
                userEquipmentDataList = [.. CreateMany(EquipmentCount, id => CreateEquipment(id, random))],
            },
            tempData = new TempSaveData { userMailData = [.. CreateMany(MailCount, id => CreateMail(id, random))] },
        };

        // Numbers the keys from 1001, so 300 values for "WingmanLevel_" end at
        // "WingmanLevel_1300". The values lie between 1 and 999.
        List<stringIntKV> CreateValues(string key, int count) => [.. CreateMany(count, id => new stringIntKV($"{key}{1001 + id}", random.Next(1, 1000)))];
    }

    /// <summary>
    /// Lazy: nothing is made, and no random number drawn, until the result is enumerated. The
    /// callers spread or join it at once and only once, because a second pass would draw new
    /// numbers.
    /// </summary>
    private static IEnumerable<T> CreateMany<T>(int count, Func<int, T> make) => Enumerable.Range(0, count).Select(make);

    private static UserEquipmentData CreateEquipment(int id, Random random) => new()
    {
        EQID = id,
        ConfigID = 1,
        ExtraEP = [.. CreateMany(12, _ => random.Next(3000))],
        Rank = random.Next(9999),
        Level = random.Next(60),
    };

    private static MailData CreateMail(int id, Random random) => new()
    {
        id = random.NextInt64(),
        title = $"The reward of week {id}",
        body = string.Join(' ', CreateMany(40, _ => random.Next(100_000))),
        attachment = "1001,500,1002,20",
        timeCreated = 1_800_000_000 + id,
        timeExpired = 1_800_600_000 + id,
    };
}
