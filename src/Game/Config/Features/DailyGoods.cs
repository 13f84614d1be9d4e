namespace Proj_pavik;

/// <summary>Something that the shop offers for a day.</summary>
public sealed class DailyGoods : ConfigRow
{
    public int goodsState;
}
