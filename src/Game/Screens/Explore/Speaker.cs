namespace Proj_pavik.UI.MainMenu;

/// <summary>Somebody whom a flight has met, in a window about what he wants or gives.</summary>
internal sealed class Speaker(UIObject window)
{
    /// <param name="npc">An <see cref="ExNPC"/>; one without a row is left out.</param>
    /// <param name="words">The key of what he says.</param>
    /// <param name="tip">A text's key; empty for no tip.</param>
    public void Show(int npc, string words, string tip, string tipOutlet = "ExploreEventUI_TipText")
    {
        window.Get<Text>("Des").Content = LangText.GetText(words);
        window.Get(tipOutlet).SetActive(tip.Length > 0);
        window.Get<Text>(tipOutlet).Content = LangText.GetText(tip);
        if (ExNPCDictionary.GetParam(npc) is not { } row)
            return;
        window.Get<Text>("NpcName1").Content = LangText.GetText(row.npcName);
        window.Get<LargeDrawing>("NpcImage").Show(row.npcFilePath);
        window.Get<Image>("NPCZY").SetSpriteAuto(ExploreSystemControl.GetImgNameByRelate(row.npcGroup));
    }
}
