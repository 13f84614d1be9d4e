namespace Proj_pavik.UI.MainMenu;

/// <summary>One reward: its picture, how many there are, and how rare it is.</summary>
public sealed class BoxRewardItem : BaseItem
{
    public void SetData(UserItemData item, bool showName) { }

    public void SetData(UserTempPackage package, bool showName) { }

    public void SetItemVisible(bool frame, bool name, bool count, bool icon, bool iconNode) { }

    /// <summary>Marks it as taken.</summary>
    public void SetItemObtain(bool isObtained) { }
}
