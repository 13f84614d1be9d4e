namespace Proj_pavik;

/// <summary>Exploring as it is saved; what the text lacks is as for a new player.</summary>
public sealed class ExploreSaveData
{
    public int m_ExChapterID = ExploreDataManager.FirstChapter;
    public int m_Fuel = ExploreDataManager.FirstFuel;
    public List<stringIntKV>? Event_Data;
    public List<stringIntKV>? Event_TempData;
}
