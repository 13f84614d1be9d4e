namespace Proj_pavik;

/// <summary>
/// Draws random items from the pools of <see cref="UniversalDrawConfig"/>, with a better one after a number of draws.
/// The caller takes the price before, and gives the player the items.
/// </summary>
public sealed class UniversalDrawControl : RichControlBase<UniversalDrawControl>
{
    public const string DrawCountPrefix = "DC_";
    public const string SmallGuarenteeCount = "SGC_";
    public const string BigGuarenteeCount = "BGC_";

    /// <summary>The beginning of the key for the number of draws since the last small guarantee.</summary>
    public const string SmallGuarenteeProgress = "SGP_";

    /// <summary>The beginning of the key for the number of draws since the last big guarantee.</summary>
    public const string BigGuarenteeProgress = "BGP_";

    private List<UserItemData> drawResults = [];

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    public override void InitAfterLogin() => drawResults = [];

    /// <summary>The row of a draw; null if the table does not contain it.</summary>
    public UniversalDrawConfig? GetOrignalDrawConfig(UniversalDrawType type) => UniversalDrawConfigDictionary.GetParam((int)type);

    /// <returns>The drawn items. This is always the same list, so the next draw changes it.</returns>
    public List<UserItemData> DrawRewards(UniversalDrawType type, int times)
    {
        drawResults.Clear();
        Utils_Log.LogBox($"开始抽取---类型: {type}, 轮次: {times}");
        DropPoolManager.ReSetSyncTime();
        if (GetOrignalDrawConfig(type) is { } draw)
            for (var i = 0; i < times; i++)
                DrawOnePull(draw);
        return drawResults;
    }

    /// <summary>The number of draws since the guarantee was last reached.</summary>
    public int GetDrawProgress(UniversalDrawType type, bool isBig)
    {
        var prefix = isBig ? BigGuarenteeProgress : SmallGuarenteeProgress;
        return GetOrignalDrawConfig(type) is { } draw ? PlayDataControl.GetData(prefix + draw.type) : 0;
    }

    /// <summary>How many draws are left until the guarantee, including the draw that reaches it.</summary>
    public int GetDrawLeftTime(UniversalDrawType type, bool isBig)
    {
        if (GetOrignalDrawConfig(type) is not { } draw)
            return 0;
        var guarantee = isBig ? draw.BigGuarantee : draw.MiniGuarantee;
        return Math.Max(0, guarantee - GetDrawProgress(type, isBig));
    }

    public int GetDrawCount(UniversalDrawType type) => GetOrignalDrawConfig(type) is { } draw ? PlayDataControl.GetData(DrawCountPrefix + draw.type) : 0;

    /// <summary>Resets the counts of draws since the last small and the last big guarantee. The total numbers of draws and guarantees stay.</summary>
    public void ResetPoolProgress(UniversalDrawType type)
    {
        if (GetOrignalDrawConfig(type) is not { } draw)
            return;
        PlayDataControl.SetData(BigGuarenteeProgress + draw.type, 0);
        PlayDataControl.SetData(SmallGuarenteeProgress + draw.type, 0);
    }

    /// <summary>Whether one of the items counts as the big guarantee, or as the small one.</summary>
    public (bool IsBig, bool IsSmall) GetDrawGuarenteeState(UniversalDrawType type, List<UserItemData>? items)
        => items is not null && GetOrignalDrawConfig(type) is { } draw
            ? (items.Exists(item => draw.ExtraBG.Contains(item.ID)), items.Exists(item => draw.ExtraMG.Contains(item.ID)))
            : (false, false);

    private static int SelectDropPool(UniversalDrawConfig draw)
    {
        var pool = draw.DropPool;
        var count = PlayDataControl.GetData(draw.PoolType switch { 0 => DrawCountPrefix, 1 => SmallGuarenteeCount, _ => BigGuarenteeCount } + draw.type);
        for (var i = 0; i + 1 < draw.Extension.Length; i += 2)
            if (draw.Extension[i] <= count)
                pool = draw.Extension[i + 1];
        return pool;
    }

    private static void RecordBigGuarantee(int type)
    {
        PlayDataControl.AddData(BigGuarenteeCount + type, 1);
        PlayDataControl.SetData(BigGuarenteeProgress + type, 0);
        PlayDataControl.SetData(SmallGuarenteeProgress + type, 0);
    }

    private static void RecordSmallGuarantee(int type)
    {
        PlayDataControl.AddData(SmallGuarenteeCount + type, 1);
        PlayDataControl.SetData(SmallGuarenteeProgress + type, 0);
    }

    private static void UpdateGuarantees(UniversalDrawConfig draw, int item)
    {
        if (draw.ExtraBG.Contains(item))
            RecordBigGuarantee(draw.type);
        else if (draw.ExtraMG.Contains(item))
            RecordSmallGuarantee(draw.type);
    }

    private void DrawOnePull(UniversalDrawConfig draw)
    {
        // The pool depends on how often the player has drawn before, so it is chosen before this draw is counted.
        var pool = SelectDropPool(draw);
        PlayDataControl.AddData(DrawCountPrefix + draw.type, 1);
        var sinceBig = PlayDataControl.GetData(BigGuarenteeProgress + draw.type) + 1;
        var sinceSmall = PlayDataControl.GetData(SmallGuarenteeProgress + draw.type) + 1;
        var row = draw;
        var isLuck = false;
        if (draw.BigGuarantee != 0 && sinceBig >= draw.BigGuarantee)
        {
            row = UniversalDrawConfigDictionary.GetParam(draw.BigConfig) ?? draw;
            pool = SelectDropPool(row);
            RecordBigGuarantee(row.type);
        }
        else if (draw.MiniGuarantee != 0 && sinceSmall >= draw.MiniGuarantee)
        {
            row = UniversalDrawConfigDictionary.GetParam(draw.MiniConfig) ?? draw;
            pool = SelectDropPool(row);
            RecordSmallGuarantee(row.type);
            PlayDataControl.SetData(BigGuarenteeProgress + row.type, sinceBig);
        }
        else
        {
            isLuck = true;
            PlayDataControl.SetData(BigGuarenteeProgress + draw.type, sinceBig);
            PlayDataControl.SetData(SmallGuarenteeProgress + draw.type, sinceSmall);
        }

        for (var i = 0; pool > 0 && i < row.RewardNum; i++)
        {
            if (UserItemControl.I.DropPoolManager.GetOneInPool(pool) is not { } won)
                continue;
            drawResults.Add(new UserItemData(won));
            if (isLuck)
                UpdateGuarantees(draw, won.itemid);
        }
    }
}
