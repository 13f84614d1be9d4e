namespace Proj_pavik;

/// <summary>Reports which lamp the player has tapped, unless the tap was meant for a window in front of the map.</summary>
public sealed class SelectLevelInfo : Component, IPointerDownListener
{
    private int level;

    public void SetLevel(int id) => level = id;

    void IPointerDownListener.OnPointerDown(PointerEvent pointer)
    {
        if (!Utils.IsClickOnUI())
            MsgDispatcher.SendMessage(StrConst.ChangeLevel, level);
    }
}
