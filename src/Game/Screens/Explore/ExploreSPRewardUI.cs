namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows whom the player has to find, and the reward for it. Opened with the id of the event and the slot of the reward.</summary>
public sealed class ExploreSPRewardUI : PromisedRewardUI
{
    protected override void Awake()
    {
        base.Awake();
        if (ExEventDictionary.GetParam(GetArg<int>(0)) is not { } row)
            return;
        ShowPromise(GetArg<int>(1), row, "Content");
        var sought = ExNPCDictionary.GetParam(ExeventExtra.GetInt(row, 0))?.npcName;
        Get<Text>("text_target").Content = $"{LangText.GetText("Find")} {LangText.GetText(sought)}";
    }
}
