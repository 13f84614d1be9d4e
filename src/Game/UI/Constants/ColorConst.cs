/*
 * Holds the interface's palette as static fields, built once when the class is first used, and
 * turns rarity numbers or HTML colour texts into colours. GetColorByRare reads the EquipRare
 * fields at each call, so a change to one of them shows in its results. The two other rarity
 * methods carry their own numbers and must be edited separately. All three rarity methods accept
 * any integer and send unlisted ones to a fallback colour, so none of them fails on an unknown
 * rarity.
 */
namespace Proj_pavik;

/// <summary>The colours of the user interface, for instance by rarity.</summary>
public static class ColorConst
{
    /// <summary>
    /// A grey made by halving the channels, 128 of 255, with no alpha passed. HalfGray has the same
    /// channels but also an alpha of 128, so the two aren't interchangeable.
    /// </summary>
    public static Color WhiteHalf = Color.FromBytes(128, 128, 128);
    /// <summary>
    /// The fallbacks of the methods below return Color.White and not this field, so a change here
    /// doesn't reach them.
    /// </summary>
    public static Color White = Color.FromBytes(255, 255, 255);
    /// <summary>
    /// Has the same channels as HomeNormalTxtColor and HomeNormalImgColor, but each is built
    /// separately: recolouring one leaves the other two as they are.
    /// </summary>
    public static Color HomeTextBlue = Color.FromBytes(56, 136, 205);
    /// <summary>
    /// The fourth number is the alpha: 128 of 255 lets about half of what lies behind show through.
    /// </summary>
    public static Color HomeBgImageBlue = Color.FromBytes(2, 18, 69, 128);
    public static Color HomeNormalTxtColor = Color.FromBytes(56, 136, 205);
    public static Color HomeNormalImgColor = Color.FromBytes(56, 136, 205);
    public static Color HomeLockTxtColor = Color.FromBytes(13, 74, 122);
    public static Color HomeLockImgColor = Color.FromBytes(6, 59, 106);
    public static Color LifeRed = Color.FromBytes(237, 54, 71);
    public static Color HalfGray = Color.FromBytes(128, 128, 128, 128);
    public static Color HPYellow = Color.FromBytes(254, 254, 124);
    public static Color HPRed = Color.FromBytes(230, 21, 21);
    public static Color NormalBuff = Color.FromBytes(164, 200, 220);
    public static Color TrialBuff = Color.FromBytes(220, 206, 164);
    public static Color WingmanGray = Color.FromBytes(150, 150, 150);
    /// <summary>
    /// Equals #6adb33, which PropertiesShowItem writes as text into its markup for gains. To keep
    /// both greens alike, change both places.
    /// </summary>
    public static Color WingmanGreen = Color.FromBytes(106, 219, 51);
    public static Color LvColor = Color.FromBytes(213, 231, 254);
    public static Color LvNonColor = Color.FromBytes(104, 148, 208);
    public static Color EffectColor = Color.FromBytes(49, 238, 85);
    public static Color EffectNonColor = Color.FromBytes(180, 129, 74);
    public static Color TaskTextNormalColor = Color.FromBytes(190, 224, 255);
    public static Color TaskTextObtainColor = Color.FromBytes(73, 219, 125);
    public static Color AWNameOn = Color.FromBytes(255, 246, 109);
    public static Color AWNameOff = Color.FromBytes(197, 216, 255);
    public static Color AWNumOff = Color.FromBytes(255, 250, 250);
    /// <summary>
    /// Black with an alpha of 153 of 255, which is 60 percent opaque.
    /// </summary>
    public static Color Star1 = Color.FromBytes(0, 0, 0, 153);
    /// <summary>
    /// StarItem gives this colour to unlit pilot stars and unlit rank ticks, while lit ones get
    /// white, so a change here shows in both rows.
    /// </summary>
    public static Color Star2 = Color.FromBytes(37, 98, 154);
    /// <summary>
    /// GetColorByRare doesn't read the ItemRare colours, not even for items; it takes the EquipRare
    /// ones.
    /// </summary>
    public static Color ItemRare1 = Color.FromBytes(0, 255, 0);
    public static Color ItemRare2 = Color.FromBytes(255, 255, 255);
    public static Color ItemRare3 = Color.FromBytes(180, 120, 120);
    public static Color ItemRare4 = Color.FromBytes(220, 60, 170);
    public static Color ItemRare5 = Color.FromBytes(0, 130, 255);
    /// <summary>
    /// The number in an EquipRare name is not the rarity itself: GetColorByRare maps rarity 6 to
    /// EquipRare5, for instance. This one is its fallback, so 1, 0, negative numbers and 12 or more
    /// get it.
    /// </summary>
    public static Color EquipRare1 = Color.FromBytes(208, 208, 208);
    public static Color EquipRare2 = Color.FromBytes(62, 214, 62);
    public static Color EquipRare3 = Color.FromBytes(73, 156, 250);
    public static Color EquipRare4 = Color.FromBytes(152, 31, 255);
    public static Color EquipRare5 = Color.FromBytes(255, 165, 49);
    /// <summary>
    /// Used for rarities 10 and 11, above EquipRare7, which stands for 8 and 9; the names don't
    /// follow the order of rarity here.
    /// </summary>
    public static Color EquipRare6 = Color.FromBytes(254, 252, 73);
    public static Color EquipRare7 = Color.FromBytes(255, 69, 26);
    public static Color UnReach = Color.FromBytes(19, 36, 62);
    public static Color HasReach = Color.FromBytes(244, 195, 20);
    public static Color Free = Color.FromBytes(164, 78, 7);
    public static Color normalMedalColor = Color.FromBytes(116, 179, 240);
    public static Color advanceMedalColor = Color.FromBytes(116, 66, 8);
    public static Color activeMedalRwdColor = Color.FromBytes(129, 88, 9);
    public static Color inActiveMedalRwdColor = Color.FromBytes(50, 74, 116);
    public static Color oRReach = Color.FromBytes(157, 89, 36);
    public static Color oRUnReach = Color.FromBytes(110, 170, 255);
    public static Color oRUnReachTime = Color.FromBytes(32, 206, 255);
    public static Color PointReach = Color.FromBytes(105, 231, 59);
    public static Color PointNotReach = Color.FromBytes(122, 222, 255);
    public static Color PointLocked = Color.FromBytes(77, 136, 185);
    public static Color InfinitySelectedColor = Color.FromBytes(255, 255, 170);
    public static Color InfinityNotSelectedColor = Color.FromBytes(125, 183, 255);
    public static Color Tier1Color = Color.FromBytes(114, 34, 157);
    public static Color Tier2Color = Color.FromBytes(235, 194, 34);
    public static Color MissionMaskColor = Color.FromBytes(133, 149, 172);
    public static Color LoginPrizeState1 = Color.FromBytes(255, 240, 67);
    public static Color LoginPrizeState2 = Color.FromBytes(185, 182, 255);

    /// <summary>Converts a text such as "#RRGGBB" to a colour; white if the text isn't a colour.</summary>
    public static Color GetColorByHtmlString(string? text) => Color.TryParse(text, out var color) ? color : Color.White;

    /// <summary>Returns the colour for a rarity of equipment and items.</summary>
    public static Color GetColorByRare(int rarity) => rarity switch
    {
        2 => EquipRare2,
        3 => EquipRare3,
        4 or 5 => EquipRare4,
        6 or 7 => EquipRare5,
        8 or 9 => EquipRare7,
        10 or 11 => EquipRare6,
        _ => EquipRare1,
    };

    /// <summary>
    /// Matches GetColorByRare for rarities 2, 3 and 6 to 9, but with numbers of its own, so a
    /// changed EquipRare field doesn't carry over. It differs for 4 and 5, which get a lighter,
    /// pinker purple, and in the fallback, which is white instead of grey. Rarities 10 and 11 have
    /// no case: 10 gives white here but EquipRare6 there.
    /// </summary>
    public static Color GetBigRewardNameColor(int rarity) => rarity switch
    {
        2 => Color.FromBytes(62, 214, 62),
        3 => Color.FromBytes(73, 156, 250),
        4 or 5 => Color.FromBytes(240, 88, 254),
        6 or 7 => Color.FromBytes(255, 165, 49),
        8 or 9 => Color.FromBytes(255, 69, 26),
        _ => Color.White,
    };

    /// <summary>Returns the colour for a rarity with which an icon without colours of its own is tinted.</summary>
    public static Color GetDefaultIconColorByRare(int rarity) => rarity switch
    {
        2 => Color.FromBytes(17, 118, 19),
        3 => Color.FromBytes(25, 89, 169),
        4 => Color.FromBytes(95, 30, 184),
        5 => Color.FromBytes(183, 100, 6),
        6 => Color.FromBytes(221, 174, 20),
        7 => Color.FromBytes(255, 0, 0),
        _ => Color.White,
    };
}
