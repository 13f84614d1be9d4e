namespace Proj_pavik.UI.MainMenu;

/// <summary>What it brings to find somebody, and whom. Opened with the event's id and the reward's slot.</summary>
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
