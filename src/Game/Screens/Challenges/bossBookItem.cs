/*
 * Fills one boss entry from its row and the player's progress. Any mission state above IsLock
 * counts as met, which swaps the Unlock and Lock objects; the texts are set either way.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The entry of one boss in <see cref="BossBookUI"/>.</summary>
public sealed class bossBookItem : BaseItem
{
    private const int MissionIdsPerChapter = 1000;

    public void InitItem(BossInfo boss)
    {
        var isMet = PlayDataManager.Instance.GetMissionFinishState(boss.missionID) > MissionFinishState.IsLock;
        Get("Unlock").SetActive(isMet);
        Get("Lock").SetActive(!isMet);
        Get<LargeDrawing>("iconBG").ShowBoss(boss, isMet);
        Get<Text>("txt_iconName").Content = LangText.GetText(boss.bossName);
        Get<Text>("txt_bossAttr").Content = LangText.GetText(boss.bossAttr);
        Get<Text>("txt_beatCount").Content = LangText.GetFormat("BossBook_Beaten", PlayDataManager.Instance.GetSingleBeatCount(boss.id));
        // The mission id holds both chapter and number: 3012 gives chapter 3, mission 12.
        Get<Text>("lockStateTxt").Content = LangText.GetFormat("bossBookTip2", boss.missionID / MissionIdsPerChapter, boss.missionID % MissionIdsPerChapter);
    }
}
