namespace Proj_pavik.UI.MainMenu;

/// <summary>Chooses a voyage when its marker is pressed, unless something of the interface is in between.</summary>
public sealed class SelectChapterInfo : Component, IPointerDown
{
    private int chapter;

    public void SetChapter(int chapter) => this.chapter = chapter;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (!Utils.IsClickOnUI())
            MsgDispatcher.SendMessage(StrConst.ChangeChapter, chapter);
    }
}
