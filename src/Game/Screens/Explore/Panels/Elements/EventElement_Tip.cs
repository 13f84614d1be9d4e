namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the tip of an event, if it has one.</summary>
public sealed class EventElement_Tip : IEventElementBase
{
    public Text tipText = null!;

    public override void InitEvent(ExEvent row)
    {
        tipText.SceneObject.SetActive(!string.IsNullOrEmpty(row.uiTip));
        tipText.Content = LangText.GetText(row.uiTip);
    }
}
