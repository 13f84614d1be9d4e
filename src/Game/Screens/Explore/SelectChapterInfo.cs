namespace Proj_pavik.UI.MainMenu;

/// <summary>Chooses a voyage when the player presses its marker, unless a part of the interface covers the marker.</summary>
public sealed class SelectChapterInfo : Component, IPointerDownListener
{
    private int chapterId;

    public void SetChapter(int chapter) => this.chapterId = chapter;

    void IPointerDownListener.OnPointerDown(PointerEvent pointer)
    {
        if (!Utils.IsClickOnUI())
            MsgDispatcher.SendMessage(StrConst.ChangeChapter, chapterId);
    }
}
