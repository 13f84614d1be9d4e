namespace Proj_pavik;

/// <summary>Names and numbers that many features share.</summary>
public static class GlobalConst
{
    public const string DataTablePath = "GameRes\\BundleRes\\Data";
    public const float SmallBossSize = 1.1f;
    public const float BigBossSize = 1.2f;
    public const string BulletTag = "Bullet";
    public const string ItemTag = "Item";
    public const string PlayerTag = "Player";
    public const string EnemyTag = "Enemy";
    public const int PlayerLayer = 8;
    public const int PlayerbulletLayer = 9;
    public const int EnemyLayer = 10;
    public const int EnemybulletLayer = 11;

    /// <summary>The layer of objects that stop the lasers of enemies.</summary>
    public const int EnemybulletNotClearLayer = 12;

    /// <summary>The layer of objects that stop the lasers of the player.</summary>
    public const int ClearPlayerBullet = 15;

    public const int PlayerLayerMask = 256;
    public const int EnemyLayerLayerMask = 1024;
    public const string NoSetShip = "0";
    public const string SetShip1 = "SetShip1";
    public const string SetShip2 = "SetShip2";
    public const string SetShip3 = "SetShip3";
    public const string SetPilot1 = "SetPilot1";
    public const int ActivityWheelPurchase = 12002;
    public const string SmuggleTotalWeight = "Smuggle_totalWeight";
    public const string SmuggleWeightLimit = "Smuggle_WeightLimit";
    public const string SmuggleCostprefix = "Smuggle_Cost_";
    public const string SmugglePriceFloating = "SmugglePriceFloating_";
    public const string MilitaryAddExpTimestamp = "MilitaryAddExpTimestamp";
    public const string ChapterRefreshTime = "EXSys_CRT";
    public const char HASC = '|';
    public const char HAVSC = ',';
    public const char MulitHighActionSplitChar = '&';
    public const char HighActionBaseValueSplitChar = '!';
    public const char AttributeValuesSplitChar = ':';
    public const char MissionRewardSplitChar = ';';
    public const char MissionRewardValuesSplitChar = '-';
    public const char ItemRewardSplitChar = '_';

    /// <summary>A scale that mirrors an object left to right.</summary>
    public static readonly Vector3 ReverseOne = new(-1, 1, 1);

    /// <summary>The folder of all configuration tables.</summary>
    public static string ConfigPath => $"data/l_config{RiRodiDoruRadudu.Instance.UseConfigID}/";
}
