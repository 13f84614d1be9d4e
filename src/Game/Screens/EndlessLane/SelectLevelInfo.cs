namespace Proj_pavik;

/// <summary>Tells which level's lamp was pressed, unless the press was meant for the interface before it.</summary>
public sealed class SelectLevelInfo : Component, IPointerDown
{
    private int level;

    public void SetLevel(int id) => level = id;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (!Utils.IsClickOnUI())
            MsgDispatcher.SendMessage(StrConst.ChangeLevel, level);
    }
}
