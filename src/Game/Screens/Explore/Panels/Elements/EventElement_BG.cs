namespace Proj_pavik.UI.MainMenu;

/// <summary>A title of two pictures. In Chinese the first one is enough, so the second one is hidden.</summary>
public sealed class EventElement_BG : IEventElementBase
{
    public Image? titleImg;
    public Image? titleImg2;

    public override void InitEvent(ExEvent row) => titleImg2?.SceneObject.SetActive(FerroxEntry.GetModule<LangModule>().LangType != ELangType.ZH_CN);
}
