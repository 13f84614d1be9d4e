namespace Proj_pavik.UI.MainMenu;

/// <summary>A title in pictures, whose second line Chinese can do without.</summary>
public sealed class EventElement_BG : IEventElementBase
{
    public Image? titleImg;
    public Image? titleImg2;

    public override void InitEvent(ExEvent row) => titleImg2?.SceneObject.SetActive(FerroxEntry.GetModule<LangModule>().LangType != ELangType.ZH_CN);
}
