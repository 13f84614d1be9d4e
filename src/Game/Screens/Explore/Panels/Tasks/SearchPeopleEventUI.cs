/*
 * Adds the sought person to the errand panel: entry 0 of the event's data names the row of that
 * person, and entry 1 is 1 when the errand is done.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player has to find somebody.</summary>
public sealed class SearchPeopleEventUI : ErrandEventUI
{
    public SceneObject objTarget = null!;
    public Text TxtFind = null!;
    public Text TxtTarget = null!;

    protected override bool IsDone => GetInt(1) == 1;

    protected override ItemWay RewardReason => ItemWay.产出_探索寻人给予物品事件;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        // Hidden under the same condition that makes the base show its finish button.
        objTarget.SetActive(!IsDone);
        TxtFind.Content = LangText.GetText("Find");
        TxtTarget.Content = LangText.GetText(ExNPCDictionary.GetParam(GetInt(0))?.npcName);
    }
}
