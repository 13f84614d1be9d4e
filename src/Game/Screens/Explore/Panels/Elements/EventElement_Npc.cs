namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the person whom the player meets in an event, and the text of the event. Some events have only a text.</summary>
public sealed class EventElement_Npc : IEventElementBase
{
    public Text NpcName1 = null!;
    public Text? Des;
    public LargeDrawing? NPCImg;
    public Image NPCZY = null!;

    /// <summary>The object that is shown in place of a person, if the event has none.</summary>
    public SceneObject? NoNpcPlaceholder;

    public override void InitEvent(ExEvent row)
    {
        var person = ExNPCDictionary.GetParam(row.npcID);
        Des?.Content = LangText.GetText(row.Des);
        NpcName1.SceneObject.SetActive(person is not null);
        NpcName1.Content = LangText.GetText(person?.npcName);
        NPCImg?.Show(person?.npcFilePath ?? "");
        NoNpcPlaceholder?.SetActive(person is null);
        NPCZY.SceneObject.SetActive(person is not null);
        if (person is not null)
            NPCZY.SetSpriteAuto(ExploreSystemControl.GetImgNameByRelate(person.npcGroup));
    }
}
