namespace Proj_pavik.UI.MainMenu;

/// <summary>Chooses a voyage when the player presses its marker, unless a part of the interface covers the marker.</summary>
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
