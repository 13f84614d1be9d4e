namespace Proj_pavik;

/// <summary>The windows whose opening is reported to the statistics. Each window is reported under the name of its member.</summary>
public enum UIOpenName
{
    _7D = 0,
    shop_eqpt = 1,
    shop_gem = 2,
    shop_daily = 3,
    pack_daily = 4,
    pack_weekly = 5,
    pack_purchase = 6,
    pack_recharge = 7,
    vip = 8,
    fund = 9,
    spin = 10,
    course = 11,
    task = 12,
}
