using System.Text.Json;

namespace Proj_pavik;

/// <summary>The data of the explore mode: what the player has explored, and which events can happen.</summary>
public sealed partial class ExploreDataManager : Singleton<ExploreDataManager>
{
    public const int FirstChapterId = 1;
    public const int InitialFuel = 10;

    private string save = "";
    private bool isLoaded;

    public ExploreDataManager() => NewData();

    /// <summary>All data as text, as of the last <see cref="Save"/>. With a new text, the data are those of a new player until <see cref="Init"/>.</summary>
    public static string ExploreSave
    {
        get => Instance.save;
        set => Instance.ReplaceSave(value);
    }

    public int m_ExChapterID { get; set; }

    public int m_Fuel { get; set; }

    /// <summary>Values that are kept for ever.</summary>
    public DataRegister Event_Data { get; private set; } = null!;

    /// <summary>Values that are deleted with the present map.</summary>
    public DataRegister Event_TempData { get; private set; } = null!;

    /// <summary>Fills everything from the saved text. A text that can't be read is kept on the device beside the player's record.</summary>
    public void Init()
    {
        isLoaded = true;
        var saved = ReadSave();
        m_ExChapterID = saved.m_ExChapterID;
        m_Fuel = Math.Max(0, saved.m_Fuel);
        Event_Data = new DataRegister(saved.Event_Data);
        Event_TempData = new DataRegister(saved.Event_TempData);
    }

    /// <summary>Loads the data if that hasn't happened yet. For code that changes something before the login has ended.</summary>
    public void EnsureLoaded()
    {
        if (!isLoaded)
            Init();
    }

    public void NewData()
    {
        m_ExChapterID = FirstChapterId;
        m_Fuel = InitialFuel;
        Event_Data = new DataRegister();
        Event_TempData = new DataRegister();
    }

    /// <summary>Writes the text that the player's next save contains. Before <see cref="Init"/> the text stays as it is.</summary>
    public void Save()
    {
        if (isLoaded)
            save = JsonFieldSerializer.Write(ToSaveData());
    }

    private ExploreSaveData ToSaveData() => new()
    {
        m_ExChapterID = m_ExChapterID, m_Fuel = m_Fuel, Event_Data = Event_Data.ToArray(), Event_TempData = Event_TempData.ToArray(),
    };

    private void ReplaceSave(string? text)
    {
        save = text ?? "";
        isLoaded = false;
        NewData();
    }

    private ExploreSaveData ReadSave()
    {
        if (save.Length == 0)
            return new ExploreSaveData();
        try
        {
            return JsonFieldSerializer.Read<ExploreSaveData>(System.Text.Encoding.UTF8.GetBytes(save), BackUpCorruptData) ?? new ExploreSaveData();
        }
        catch (JsonException failure)
        {
            BackUpCorruptData(failure.Message);
            return new ExploreSaveData();
        }
    }

    private void BackUpCorruptData(string failure)
    {
        BackupCopies.AddCopy(nameof(ExploreSave), save, isOfUser: true);
        Log.Error($"The saved explorations are damaged. The game starts the damaged parts from the beginning and keeps a copy of the old data: {failure}");
    }
}
