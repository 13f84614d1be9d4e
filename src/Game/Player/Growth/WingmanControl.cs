namespace Proj_pavik;

public sealed class WingmanControl : RichControlBase<WingmanControl>
{
    /// <summary>The id of the wingman in that place; 0 when it is empty.</summary>
    public int GetCurrentUseWingman(int place) => SetDataManager.Instance.GetData($"CurrentUseWingman_{place}");
}
