namespace Proj_pavik;

/// <summary>Knows the weapons that a ship can gain during a battle, and their levels.</summary>
public sealed class ExtraWeaponControl : RichControlBase<ExtraWeaponControl>
{
    private HashSet<int>? series;

    public override void InitAfterLogin() => series ??= [.. ExtraWeaponDictionary.GetParamList().Select(static row => row.seriesId)];

    public int GetExtraWeaponId(int seriesId, int level) => (seriesId * 100) + level;

    /// <summary>Whether the table has such a series; none before the login.</summary>
    public bool CheckSeriesIdExist(int seriesId) => series?.Contains(seriesId) ?? false;

    public bool CheckExtraWeaponExist(int seriesId, int level) => series is not null && ExtraWeaponDictionary.QueryObject(GetExtraWeaponId(seriesId, level));

    public ExtraWeapon? GetExtraWeaponInfo(int seriesId, int level) => ExtraWeaponDictionary.GetParam(GetExtraWeaponId(seriesId, level));
}
