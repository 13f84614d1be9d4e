namespace Proj_pavik;

/// <summary>Finds the extra weapons that a ship can gain during a battle, by their series and level.</summary>
public sealed class ExtraWeaponControl : RichControlBase<ExtraWeaponControl>
{
    private HashSet<int>? seriesIds;

    public override void InitAfterLogin() => seriesIds ??= [.. ExtraWeaponDictionary.GetParamList().Select(static row => row.seriesId)];

    public int GetExtraWeaponId(int seriesId, int level) => (seriesId * 100) + level;

    /// <summary>Returns whether the table has extra weapons of this series. Always returns false before the login.</summary>
    public bool CheckSeriesIdExist(int seriesId) => seriesIds?.Contains(seriesId) ?? false;

    public bool CheckExtraWeaponExist(int seriesId, int level) => seriesIds is not null && ExtraWeaponDictionary.QueryObject(GetExtraWeaponId(seriesId, level));

    public ExtraWeapon? GetExtraWeaponInfo(int seriesId, int level) => ExtraWeaponDictionary.GetParam(GetExtraWeaponId(seriesId, level));
}
