namespace Proj_pavik;

/// <summary>The saved data of the explore mode. Values that are missing from the saved text are as for a new player.</summary>
public sealed class ExploreSaveData
{
    public int m_ExChapterID = ExploreDataManager.FirstChapterId;
    public int m_Fuel = ExploreDataManager.InitialFuel;
    public List<stringIntKV>? Event_Data;
    public List<stringIntKV>? Event_TempData;
}
